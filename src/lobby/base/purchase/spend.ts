import { NO_ANSWER } from '#session/claims';
import { inThisVisit } from '#session/visit';
import { showToast } from '../boxes/openBoxes';
import { hideWaiting, showWaiting } from '../boxes/waits';
import type { Answer } from '../requests/activityClient';
import type { Reply } from '../requests/answers';
import { refreshPurse } from './refreshPurse';
import { refusesWhileCutOff, type TillOptions, takeTill, tellFailure, WAIT_SECONDS } from './till';

export interface SpendOptions<T = unknown> extends TillOptions {
  /** Stands in for a refusal without words. */
  defaultFailure?: string;
  /** He has bought it, and the purse is fresh. No delivery follows, so showing something is up to the screen. */
  arrived?: (reply: Reply<T>) => void;
}

/** Buys for what the player already owns: `ask` sends the claim. False while another payment runs. */
export function spend<T>(ask: (answer: Answer<T>) => void, options: SpendOptions<T> = {}): boolean {
  if (refusesWhileCutOff()) return false;
  const leave = takeTill(() => showToast(NO_ANSWER));
  if (!leave) return false;
  const { waitText = '正在购买中...', waitSeconds = WAIT_SECONDS, arrived } = options;
  const { defaultFailure = '购买失败，请稍后再试！' } = options;
  if (waitText) showWaiting(waitText, waitSeconds);
  const tell = inThisVisit((reply: Reply<T>) => {
    leave();
    if (reply.code !== 0) return tellFailure(reply.message || defaultFailure, options);
    hideWaiting();
    arrived?.(reply);
  });
  const refreshed = () => new Promise<void>(refreshPurse);
  ask(reply => refreshed().then(() => tell(reply)));
  return true;
}
