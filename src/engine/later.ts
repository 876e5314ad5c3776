const due: (() => void)[] = [];
let channel: MessageChannel | null = null;

/** Runs `fn` on a later turn, after every deferred continuation of this one, without the delay that browsers put on nested timers. */
export function later(fn: () => void): void {
  if (typeof document === 'undefined') {
    setTimeout(fn, 0);
    return;
  }
  if (!channel) {
    channel = new MessageChannel();
    channel.port1.onmessage = () => due.shift()?.();
  }
  due.push(fn);
  channel.port2.postMessage(0);
}

/** In ms: work that can wait still gets on while the page is busy. */
const LONGEST_WAIT = 30;

/** Runs `fn` when the page has nothing else to do, where the browser can tell. */
export function whenIdle(fn: () => void): void {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(() => fn(), { timeout: LONGEST_WAIT });
  else later(fn);
}
