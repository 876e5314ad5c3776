import { ALL_SEATS, perSeat } from '../../model/config/seats';
import type { Request } from '../../model/rules/winningTiles';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_CMF, FROM_NOBODY, isMeld } from '../../model/tiles/MahComb';
import { isFull } from '../../model/tiles/MahRuleUtil';
import type { Tile } from '../../model/tiles/tiles';
import type { ShownMeld } from '../tiles/meldSpots';
import { OWN_VIEW, seatOfView, viewOfSeat } from '../tiles/seatViews';
import { type HeldHand, heldHand, laidHand } from './heldHand';

/** None before it is announced. */
export const knownJoker = (): Tile | undefined => TableData2.getJokers()[0];

const isLying = (view: number): boolean => TableData2.isFupanMode() && view !== OWN_VIEW;

/** In the order of the deal. */
export function dealtHandOf(view: number): HeldHand {
  const tiles = [...TableData2.getHandMahs(seatOfView(view))];
  return { tiles, isApart: isFull(tiles), isLying: isLying(view) };
}

/** Without `keepsDrawnApart` the drawn tile is sorted in, and the last in order takes its place. */
export function handOf(view: number, keepsDrawnApart = true): HeldHand {
  const seat = seatOfView(view);
  const drawn = keepsDrawnApart ? TableData2.getDanfangMahs(seat) : undefined;
  return { ...heldHand(TableData2.getHandMahs(seat), knownJoker(), drawn), isLying: isLying(view) };
}

export function laidHandOf(view: number): HeldHand {
  const seat = seatOfView(view);
  const winning = seat === TableData2.getHuSeat() ? TableData2.getResultData()?.nHuDanFang : undefined;
  return laidHand(TableData2.getComMahs(seat), knownJoker(), winning);
}

/** The server has shown the hands for the end, which the table keeps back until the win has been played. */
export const areHandsShown = (): boolean =>
  ALL_SEATS.some(seat => TableData2.getComMahs(seat).some(({ from }) => from === FROM_NOBODY));

export const discardsOf = (view: number): Tile[] => [...TableData2.getOutMahs(seatOfView(view))];

export const meldsOf = (view: number): ShownMeld[] =>
  TableData2.getComMahs(seatOfView(view))
    .filter(({ flag }) => isMeld(flag))
    .map(({ reals, from, flag }) => ({
      tiles: reals,
      givenBy: from === FROM_NOBODY ? view : viewOfSeat(from),
      isConcealed: flag === ENUM_CMF.CMF_CKONG,
    }));

/** What the rules need to find the own hand's waits. */
export const waitRequest = (): Request => [
  TableData2.getHandMahs(TableData2.getSelfSeat()),
  perSeat(view => meldsOf(view).map(({ tiles }) => tiles)),
  perSeat(discardsOf),
  TableData2.getJokerMah(),
  TableData2.getActState(),
  TableData2.getRoomRlueEx().nCaiKaoXiang,
];
