/*
 * Shows the upgrade dialog in two states: opened with a session and a password, and opened for an
 * account that is bound to another one.
 */
import { sample } from '#gallery/sample';
import { ResetAccountLayer } from './resetAccountLayer';
import { BoundTo } from './upgrade';

const ext = JSON.stringify({ sk_numid: 100268, userid: 'hu100268', mobile: '13900001234' });

export default sample('resetAccountLayer', {
  show: ({ view }) => view(ResetAccountLayer).onInitAccountData(ext, 'session', 'xihu1988'),
});

export const bound = sample('resetAccountLayer', {
  show: ({ view }) => view(ResetAccountLayer).onInitAccountData(ext, BoundTo.account),
});
