import { TOP_LEVEL } from '../records';

const STEP = 10;
/** Within ten slots, where the milestone changes on the way forward and on the way back. */
const TURN = { forward: 6, back: 4 };

const capped = (level: number): number => Math.min(level, TOP_LEVEL);

/** The track opens with the player's level in the third column. */
export const firstSlotAt = (level: number): number => Math.max(0, level - 3);

export const milestoneAt = (slot: number): number => capped(STEP * (Math.ceil(slot / STEP) + 1));

/** The next tenth level. */
export const goalAfter = (level: number): number => capped(STEP * (Math.floor(level / STEP) + 1));

/** The milestone after scrolling from one slot to another, however fast; nothing where it stays. */
export function milestoneAfter(from: number, to: number): number | undefined {
  const way = Math.sign(to - from);
  for (let slot = to; slot !== from; slot -= way) {
    if (way > 0 && slot % STEP === TURN.forward) return milestoneAt(slot);
    if (way < 0 && slot % STEP === TURN.back) return STEP * Math.ceil(slot / STEP);
  }
  return undefined;
}
