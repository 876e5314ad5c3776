import { deployment } from '#framework/config/deployment';
import * as read from '#framework/format/read';
import type { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { onCheckNowRankTypeIsFictitious } from './typeCodes';

export type Purchase = ExchangeProtocol.RespExchangeHistroy['eHistroy'][number];

export const DeliveryState = { waiting: 1, dispatched: 2, delivered: 3 } as const;

/** The service has kept no states of the purchases before this second, in July 2020. */
const STATES_SINCE = 1_593_746_333;

export function stateOf({ nStart, nState = 0, nType = 0 }: Purchase): number {
  return Number(nStart) >= STATES_SINCE && nType && !onCheckNowRankTypeIsFictitious(nType) ? nState : 0;
}

export interface GiftCard {
  name: string;
  number: string;
  secret: string;
}

/** What a purchase has to show beyond its row. A gift card's record can lack the card. */
export type Delivery = { kind: 'card'; card?: GiftCard } | { kind: 'parcel'; expressnum: string };

const readCard = read.record({ cardno: read.text, cardpws: read.text, cardpwd: read.text });
const readDelivery = read.json(
  read.optional(read.record({ expressnum: read.text, data: read.record({ cards: read.list(readCard) }) })),
);

const namesAny = (name: string, words: readonly string[]): boolean => words.some(word => name.includes(word));

/** The partner's own secrets come in groups; anything else from him is none. */
function secretOf(name: string, text: string): string {
  const isSecret = text.includes('-') || namesAny(name, deployment.exchange.otherGiftCards);
  return isSecret ? text.replaceAll('-', '') : '';
}

export function deliveryOf({ szName: name, szData, nState }: Purchase): Delivery | undefined {
  const delivery = readDelivery(szData);
  if (!delivery) return undefined;
  if (!namesAny(name, [deployment.giftCard, ...deployment.exchange.otherGiftCards]))
    return nState === DeliveryState.dispatched
      ? { kind: 'parcel', expressnum: delivery.expressnum }
      : undefined;
  const [first] = delivery.data.cards;
  if (!first?.cardno) return { kind: 'card' };
  return {
    kind: 'card',
    card: { name, number: first.cardno, secret: secretOf(name, first.cardpws || first.cardpwd) },
  };
}
