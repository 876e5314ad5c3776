import type { Node } from '#engine';
import { LONGEST_WAIT } from './patience';

/** As much of a page as a finger needs. */
export interface Touchable {
  evaluate<T, A>(look: (argument: A) => T | Promise<T>, argument: A): Promise<T>;
  mouse: { click(x: number, y: number): Promise<void> };
}

interface Aim {
  x: number;
  y: number;
  /** Set once the finger has come down and gone up as it was meant to. */
  hasLanded: boolean;
}

declare global {
  interface Window {
    aim?: Aim;
  }
}

/** Taps with the real mouse, and again if things changed under the finger, as a person would. */
export async function tap(page: Touchable, wanted: string): Promise<void> {
  for (const end = Date.now() + LONGEST_WAIT; Date.now() < end; ) {
    const aim = await page.evaluate(takeAim, wanted);
    if (!aim) continue;
    await page.mouse.click(aim.x, aim.y);
    // A tap that leads away from the page has landed.
    if (await page.evaluate(() => window.aim?.hasLanded ?? true, null).catch(() => true)) return;
  }
  const texts = await page.evaluate(() => window.inspector?.texts(), null);
  throw new Error(`"${wanted}" could not be tapped, among ${texts?.join(' | ')}`);
}

/** Runs in the page. Gives nothing while the thing is missing, covered, switched off or still on its way. */
async function takeAim(wanted: string): Promise<Aim | undefined> {
  const look = () => {
    const box = window.inspector?.find(wanted);
    const taker = box && window.inspector.taker(wanted);
    return box?.width && taker
      ? { taker, ...box, x: box.x + box.width / 2, y: box.y + box.height / 2 }
      : undefined;
  };
  const before = look();
  await new Promise(done => setTimeout(done, 50));
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  const now = look();
  if (!before || !now) return;
  // What bobs or pulses for ever stays well within its own size.
  const isNear = (other: typeof now, share: number) =>
    other.taker === now.taker &&
    Math.abs(other.x - now.x) <= now.width * share &&
    Math.abs(other.y - now.y) <= now.height * share;
  if (!isNear(before, 0.05)) return;

  const aim = { x: now.x, y: now.y, hasLanded: true };
  const isButton = (node: Node) => node.components.some(part => 'interactable' in part);
  const atNext = (type: string, action: (event: Event) => void) =>
    addEventListener(type, action, { capture: true, once: true });
  atNext('pointerdown', down => {
    const atLast = look();
    aim.hasLanded = !!atLast && isNear(atLast, 0.4);
    if (!aim.hasLanded) return down.stopPropagation();
    atNext('pointerup', () => {
      aim.hasLanded = !isButton(now.taker) || now.taker.activeInHierarchy;
    });
  });
  window.aim = aim;
  return aim;
}
