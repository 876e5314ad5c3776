import { showClearWaiting, showWaiting } from '#lobby/base/boxes/waits';

/** The shop ends the wait with the next reply. */
export function awaitReply(dims = true): void {
  (dims ? showWaiting : showClearWaiting)('加载中...');
}
