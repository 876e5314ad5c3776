import { randomInt } from 'node:crypto';
import { DeliveryState } from '#lobby/features/exchange/model/records';
import { onCheckNowRankTypeIsFictitious } from '#lobby/features/exchange/model/typeCodes';
import type { Player } from '../../gateway/Player';
import { mailSubtype, sendMail } from '../profile/mail/mailbox';
import type { Purchase } from './ledger';
import type { Product } from './products';

/** Seconds until a parcel leaves. */
const PACKING = 60;

/** Not from the world's chance, which a seed gives away. */
const digits = (length: number): string => Array.from({ length }, () => randomInt(10)).join('');

/** Sends a purchase on its way, and answers what the ledger is to keep of that. */
export function deliver(
  player: Player,
  { name, type, item, isCard }: Product,
  count: number,
): Pick<Purchase, 'card' | 'expressnum'> {
  if (isCard) return { card: { cardno: digits(16), cardpws: [4, 4, 4, 4].map(digits).join('-') } };
  if (!item) return onCheckNowRankTypeIsFictitious(type) ? {} : { expressnum: `KD${digits(12)}` };
  sendMail(player, {
    subject: '兑换成功',
    content: `您兑换的${name}×${count}已送达，请领取附件。`,
    items: [{ ...item, value: item.value * count }],
    subtype: mailSubtype.exchangeShop,
  });
  return {};
}

/** As the buyer's records tell it. */
export function progressOf(
  { time, card, expressnum }: Purchase,
  now: number,
): { nState: number; szData: string } {
  if (!expressnum)
    return {
      nState: DeliveryState.delivered,
      szData: card ? JSON.stringify({ data: { cards: [card] } }) : '',
    };
  if (now < time + PACKING) return { nState: DeliveryState.waiting, szData: '' };
  return { nState: DeliveryState.dispatched, szData: JSON.stringify({ expressnum }) };
}
