import { sample } from '#gallery/sample';
import { LogLayer } from './logLayer';

export default sample('logLayer');

export const open = sample('logLayer', { show: ({ view }) => view(LogLayer).onBtnShowLog() });
