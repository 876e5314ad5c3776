import { calls } from '#engine';
import { Piece, Text, withTap } from '#kit';
import { CardColor, CardID, cardName, suitOf } from '../../model/rules/cardCode';
import type { SpecfLayer } from './SpecfLayer';

const RED_SUITS: readonly number[] = [CardColor.CC_HEART, CardColor.CC_DIAMOND];

const colorOf = (card: number): string =>
  card === CardID.CID_BJ || RED_SUITS.includes(suitOf(card)) ? '#D32F27' : '#1C2530';

export const OfferedCard = ({ card }: { card: number }) => (
  <Piece art="cell" size={[86, 56]} {...withTap({ on: calls<SpecfLayer>('onBtnClickCardCB'), data: card })}>
    <Text name="cardName" style="strong" color={colorOf(card)} text={cardName(card)} />
  </Piece>
);

export const PickedCard = ({ card }: { card: number }) => (
  <Text style="strong" fontSize={22} color={colorOf(card)} text={cardName(card)} size={[63, 30]} />
);
