import { showMessage } from '../boxes/openBoxes';
import { hideWaiting } from '../boxes/waits';
import { onLeaving } from '../visit/leaving';

/** What buying and exchanging have in common. */
export interface TillOptions {
  /** The screen's name in the analytics of goods. Without it no click is recorded. */
  name?: string;
  /** False for no wait layer. */
  waitText?: string | false;
  waitSeconds?: number;
  /** Shown instead of the service's own words; false for nothing. */
  failureText?: string | false;
  /** Gets the service's words. Like `success` it is also called when the screen is gone. */
  failure?: (text: string) => void;
}

export const WAIT_SECONDS = 5;
/** How long a store may keep silent, in ms. */
const PATIENCE = 60_000;

let running: ReturnType<typeof setTimeout> | undefined;

function free(): void {
  clearTimeout(running);
  running = undefined;
}

onLeaving(free);

/** One purchase at a time. Answers what ends this one, or nothing while another runs. */
export function takeTill(): (() => void) | undefined {
  if (running) return undefined;
  const own = setTimeout(free, PATIENCE);
  running = own;
  return () => {
    if (running === own) free();
  };
}

export function tellFailure(text: string, { failureText = text, failure }: TillOptions): void {
  hideWaiting();
  if (failureText !== false) showMessage(failureText);
  failure?.(text);
}
