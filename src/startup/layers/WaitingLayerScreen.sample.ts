/*
 * Shows the wait layer with a login text instead of its default.
 */
import { sample } from '#gallery/sample';
import { WaitingLayer } from './waitingLayer';

export default sample('waitingLayer', {
  show: ({ view }) => view(WaitingLayer).onResetText('正在登录中...'),
});
