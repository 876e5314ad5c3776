/*
 * Sends one mail to each winner on a board of the online match. The board comes from the kept
 * match and is read against the tiers of the given type. Only gold is attached as items, while
 * goods and a certificate are announced in the text. It must run before the next match takes over
 * the kept one, whose round picks the players.
 */
import { deployment } from '#framework/config/deployment';
import { typeToBangDan } from '#lobby/features/contests/online/boardTexts';
import { DAYS_TO_FETCH } from '#lobby/features/contests/online/certificates';
import { gold } from '../../../gateway/goods';
import type { World } from '../../../gateway/World';
import { sendMail } from '../../profile/mail/mailbox';
import { winnersOn } from '../common/board';
import { boardIn, entrantOf } from './standings';
import { tiers } from './tiers';

export function mailPrizes(world: World, type: number): void {
  const { name } = typeToBangDan[type];
  const { title, short } = deployment.onlineMatch;
  for (const { player, place, prize: prizes } of winnersOn(boardIn(world), tiers[type], world)) {
    const parcel = prizes.find(prize => prize.type === 'goods');
    const cert = prizes.find(prize => prize.type === 'cert');
    const way = entrantOf(player).details.addr
      ? '将寄往您登记的地址。'
      : `正等待寄出，请打开${title}，在“信息登记”中填写收件地址。`;
    // Parts without a prize are falsy and drop out, so tenth place on the half-month board, with
    // gold alone, reads just the congratulation.
    const news = [
      `恭喜您获得${title}${name}第${place}名！`,
      parcel && parcel.name + way,
      cert && `请在${DAYS_TO_FETCH}天内打开${title}，领取${cert.name}。`,
    ];
    sendMail(player, {
      subject: `${short}${name}奖励`,
      content: news.filter(Boolean).join(''),
      items: prizes.filter(prize => prize.type === 'gold').map(({ params }) => gold(params)),
    });
  }
}
