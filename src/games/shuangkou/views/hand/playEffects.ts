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

export function showEffects(seat: number, play: Play, view: CardView): void {
  const size = groupSize(play.type);
  if (isBombType(play.type)) showBomb(seat, play, view);
  else if (runLength(play.type) > 1) {
    tell('effectLayer', 'showShun', seat, size);
    if (size > 1) playEffect(SoundConfig.jieMeiDuiEffect);
  }
  if (TableData.getIsDoubleBomb()) tell('tableLayer', 'gameMut');
}

function showBomb(seat: number, play: Play, view: CardView): void {
  const { prePowerSeat } = TableData.getPower();
  const target = prePowerSeat === MAX_PLAYER ? OWN_SEAT : TableData.seatToLocal(prePowerSeat);
  const lines = linesOf(play);
  tell('effectLayer', 'showBomb', seat, lines, target, (at: Point, isOnOwnSeat: boolean) => {
    if (!view.isValid) return;
    if (seat !== target && !isOnOwnSeat) view.blowOutCards(target, at);
    showDoubling(seat, play.type);
  });
  playEffect(lines >= ROARS ? SoundConfig.bombEightH : SoundConfig.bombEightL);
  tell('effectLayer', 'showXian', seat, lines, target);
  if (lines >= SINGES) tell('playerInfo', 'showBombAni', target, true);
}

function showDoubling(seat: number, type: number): void {
  const multiplier = TableData.getDoubleBombMult(seat, type);
  if (!TableData.getIsDoubleBomb() || multiplier <= 0) return;
  tell('aniLayer', 'playDoubleBombAni', seat, multiplier);
  TableData.clearDoubleBombMult(seat);
}
