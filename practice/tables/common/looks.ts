import { DressType } from '#lobby/base/props/catalogue/prop';
import { Player } from '../../gateway/Player';
import { countOf, DOUBLE_BUFF, hasDress, NO_LOSS_CARD, propsOf } from '../../gateway/props';
import type { Sitter, Table } from '../../gateway/rooms/Table';
import { numericEntries } from '../../numericEntries';

/** Where a sitter's charm is kept, and what he has put on. */
export const looksOf = (sitter: Sitter): { charm: number; worn: Record<number, number> } =>
  sitter instanceof Player ? propsOf(sitter) : sitter;

const dressOf = (sitter: Sitter): [slot: number, id: number][] =>
  numericEntries(looksOf(sitter).worn).filter(
    ([, id]) => !(sitter instanceof Player) || hasDress(sitter, id),
  );

/** The prop in one of the slots of `DressType`, or 0. */
export const wornBy = (sitter: Sitter, slot: number): number =>
  dressOf(sitter).find(([each]) => each === slot)?.[1] ?? 0;

// The bodies of messages that both games have.

export function headProps(sitter: Sitter, nSeat: number) {
  const nPropID = [wornBy(sitter, DressType.headFrame)].filter(Boolean);
  return { nSeat, nPropTypeCount: nPropID.length, nPropID, nPropCount: nPropID.map(() => 1) };
}

export function dressProps(sitter: Sitter, nSeat: number) {
  const nDressProp = dressOf(sitter).map(([nDressType, nPropID]) => ({ nDressType, nPropID, lPropCount: 1 }));
  return { nSeat, nCount: nDressProp.length, nDressProp };
}

/** His cards against a loss and for a double win. Among friends, who play for points, they don't count. */
export function payProps(player: Player, { seats, isPrivate }: Table) {
  const counting = (id: number) => (isPrivate ? 0 : countOf(propsOf(player), id));
  return {
    nSeat: seats.indexOf(player),
    nNoPayProp: counting(NO_LOSS_CARD),
    nDoublePayProp: counting(DOUBLE_BUFF),
  };
}
