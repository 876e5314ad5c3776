import { GlobalData } from '#framework/config/globalData';
import { CardID, type Cards, faceOf, isJoker } from '../../model/rules/cardCode';
import { ENUM_GAME_MODE } from '../../model/rules/cardRules';
import { TableData } from '../../model/table/TableData';
import type { Card } from './Card';

const { ZW_GAME_STEP_MWSK, ZW_GAME_STEP_SVSK, ZW_GAME_STEP_VQSK } = ENUM_GAME_MODE;

/** A replay goes by the game that it was recorded in. */
const RECORDED_MODES: Readonly<Record<number, number | undefined>> = {
  42059: ZW_GAME_STEP_MWSK,
  42061: ZW_GAME_STEP_SVSK,
};

/** Whether the card is wild at this table. */
export function isJokerCard(card: number): boolean {
  const mode = TableData.isFupanMode()
    ? (RECORDED_MODES[Number(GlobalData.fpInfo?.gameid)] ?? ZW_GAME_STEP_VQSK)
    : TableData.getGameMode();
  return mode === ZW_GAME_STEP_VQSK ? isJoker(card) : mode === ZW_GAME_STEP_SVSK && card === CardID.CID_BJ;
}

/** The sprites of a hand's bombs, by face and from left to right. */
export function getBoomGroups(hand: readonly Card[], bombs: Cards): Map<number, Card[]> {
  const groups = new Map<number, Card[]>();
  for (const sprite of hand.filter(({ card }) => bombs.includes(card))) {
    const face = faceOf(sprite.card);
    groups.set(face, [...(groups.get(face) ?? []), sprite]);
  }
  return groups;
}

export function setBoomCards(hand: readonly Card[], bombs: Cards): void {
  for (const group of getBoomGroups(hand, bombs).values()) {
    for (const card of group) card.setBombSelect(card === group[0] ? group.length : 0);
  }
}

/** `groups` hold positions in the hand. */
export function setLiPaiCard(hand: readonly Card[], groups: readonly (readonly number[])[]): void {
  for (const [g, group] of groups.entries()) {
    for (const idx of group) hand[idx]?.setLiPaiIndex(g + 1, idx === group[0]);
  }
}
