import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { hideLayer } from '../layers';
import type { Turn } from './Chain';

/**
 * The lobby's dialogs that a table opens, with the seconds for which each may be out of sight before it counts as
 * closed. Two of them hide when they are paid, and call back up to 3 seconds later.
 */
const GRACE = {
  doubleGiftLayer: 4,
  revengePropLayer: 4,
  bankruptLayerEx: 0.5,
  firstChargeLayer: 0.5,
  dibaoLayer: 0.5,
  xinRenBuZhu: 0.5,
  StoreLayer: 0.5,
};

export type Dialog = keyof typeof GRACE;

/** The shop may hand over to its small form. */
const isShowing = (name: Dialog): boolean =>
  pfbm.isShow(name) || (name === 'StoreLayer' && pfbm.isShow('StoreSimpleLayer'));

export const isAnyShowing = (): boolean => (Object.keys(GRACE) as Dialog[]).some(isShowing);

/** For calls on a dialog that is open. */
export const opened = <Name extends Dialog>(name: Name) => pfbm.async().ui(name, '', 'hall');

/** Opens a dialog as soon as no other is open, and has it filled. If it goes without a word, the chain goes on. */
export function present(turn: Turn, name: Dialog, fill: () => void): void {
  const isGone = () => !isShowing(name);
  const watch = (): void =>
    turn.when(isGone, () => turn.timers.after(GRACE[name], () => (isGone() ? turn.next() : watch())));
  turn.when(
    () => !isAnyShowing(),
    () => Hall.openFeature(name, watch, 'hall').cb(() => (turn.isOver ? hideLayer(name) : fill())),
  );
}
