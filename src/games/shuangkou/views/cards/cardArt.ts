import { GAME_ID_STR } from '../../model/gameConfig';
import { CARD_BACK_TYPE } from '../../model/gameDefine';
import { CardID, faceOf, isJoker, strCardValue, suitOf } from '../../model/rules/cardCode';
import { readyArt } from '../tableArt';

/** A card's node. The pictures are drawn at 140 x 190, so that a step of 54 bares only a card's corner. */
export const CARD = { width: 151, height: 205, artScale: 1.08 } as const;

const SUITS = ['', 'diamond', 'club', 'heart', 'spade'];

const FACES = `${GAME_ID_STR}:res/texture/card/`;
/** In the lobby's bundle, since bag and shop show them too. */
const BACKS = 'hall:res/texture/cardBacks/';

export const cardArt = (name: string): string => FACES + name;

export const readyCardArt = (): void => [FACES, BACKS].forEach(readyArt);

const isSkin = (type: number): boolean =>
  type !== CARD_BACK_TYPE.TYPE_0 && Object.values<number>(CARD_BACK_TYPE).includes(type);

/** The back of a `CARD_BACK_TYPE`; the plain one for a type that has none. */
export const backPicture = (type: number): string => `${BACKS}CardBack_${isSkin(type) ? type : 0}`;

/** Nothing for a hidden or unknown card. */
export function facePicture(card: number): string | undefined {
  if (isJoker(card)) return cardArt(card === CardID.CID_BJ ? 'joker-big' : 'joker-small');
  return suitOf(card) ? cardArt(SUITS[suitOf(card)][0] + strCardValue[faceOf(card)]) : undefined;
}

/** What a skin lays over the plain face: its motif, and the card's sign below that. */
export function skinPictures(card: number, type: number): { motif: string; pip: string } | undefined {
  if (!isSkin(type) || !facePicture(card)) return undefined;
  const sign = SUITS[suitOf(card)] || (card === CardID.CID_BJ ? 'sun' : 'moon');
  return { motif: cardArt(`skin_${type}`), pip: cardArt(`pip-${sign}`) };
}
