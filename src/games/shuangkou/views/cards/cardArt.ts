import { frameAt, getBundle, pictureDecoder } from '#engine';
import { GAME_ID_STR } from '../../model/gameConfig';
import { CARD_BACK_TYPE } from '../../model/gameDefine';
import { CardID, faceOf, isJoker, strCardValue, suitOf } from '../../model/rules/cardCode';

/** A card's node. The pictures are drawn at 140 x 190, so that a step of 54 bares only a card's corner. */
export const CARD = { width: 151, height: 205, artScale: 1.08 } as const;

const SUITS = ['', 'diamond', 'club', 'heart', 'spade'];

const FOLDER = 'res/texture/card';
/** In the lobby's bundle, since bag and shop show them too. */
const BACKS = 'res/texture/cardBacks';

export const cardArt = (name: string): string => `${GAME_ID_STR}:${FOLDER}/${name}`;

/** A picture is otherwise drawn when it is first wanted, and a card would lie blank for a moment. */
export function readyCardArt(): void {
  readyFolder(GAME_ID_STR, FOLDER);
  readyFolder('hall', BACKS);
}

function readyFolder(bundle: string, folder: string): void {
  for (const { path } of getBundle(bundle)?.list(folder, 'picture') ?? []) {
    const frame = frameAt(`${bundle}:${path}`);
    if (frame) void pictureDecoder.decode(frame.picture);
  }
}

const isSkin = (type: number): boolean =>
  type !== CARD_BACK_TYPE.TYPE_0 && Object.values<number>(CARD_BACK_TYPE).includes(type);

/** The back of a `CARD_BACK_TYPE`; the plain one for a type that has none. */
export const backPicture = (type: number): string => `hall:${BACKS}/CardBack_${isSkin(type) ? type : 0}`;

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
