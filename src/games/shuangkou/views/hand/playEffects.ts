import type { Point } from '#engine';
import { tell } from '../../model/bus';
import { MAX_PLAYER } from '../../model/gameDefine';
import {
  CardsType,
  getCardLine,
  groupSize,
  isBombType,
  isJokerBomb,
  type Play,
  runLength,
} from '../../model/rules/cardType';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import type { CardView } from '../cards/CardView';

/** From so many lines a bomb singes its target's head, and from so many it roars. */
const [SINGES, ROARS] = [7, 8];

export function linesOf({ cards, type }: Play): number {
  if (isJokerBomb(type)) return type - CardsType.CT_0_KING;
  return runLength(type) > 1 ? getCardLine(type) : cards.length;
}

/** `doubling` is what a doubled bomb counts. */
export function showEffects(seat: number, play: Play, doubling: number, view: CardView): void {
  const size = groupSize(play.type);
  if (isBombType(play.type)) showBomb(seat, play, doubling, view);
  else if (runLength(play.type) > 1) {
    tell('effectLayer', 'showShun', seat, size);
    if (size > 1) playEffect(SoundConfig.jieMeiDuiEffect);
  }
}

function showBomb(seat: number, play: Play, doubling: number, view: CardView): void {
  const { prePowerSeat } = TableData.getPower();
  const target = prePowerSeat === MAX_PLAYER ? OWN_SEAT : TableData.seatToLocal(prePowerSeat);
  const lines = linesOf(play);
  tell('effectLayer', 'showBomb', seat, lines, target, (at: Point, isOnOwnSeat: boolean) => {
    if (!view.isValid) return;
    if (seat !== target && !isOnOwnSeat) view.blowOutCards(target, at);
    if (TableData.getIsDoubleBomb() && doubling > 0) tell('aniLayer', 'playDoubleBombAni', seat, doubling);
  });
  playEffect(lines >= ROARS ? SoundConfig.bombEightH : SoundConfig.bombEightL);
  tell('effectLayer', 'showXian', seat, lines, target);
  if (lines >= SINGES) tell('playerInfo', 'showBombAni', target, true);
}
