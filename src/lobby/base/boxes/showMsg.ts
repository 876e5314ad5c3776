import type { Reply } from '../requests/answers';
import { showMessage } from './openBoxes';
import { hideWaiting } from './waits';

/** Ends the wait for a reply, and tells of a refusal. */
export function showMsg({ code, message }: Reply): void {
  hideWaiting();
  if (code !== 0) showMessage(message);
}
