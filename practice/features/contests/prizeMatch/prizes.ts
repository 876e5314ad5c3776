/*
 * Holds the awards of the grand prize match, and mails them when a match closes. The pages read
 * the same tiers through awardsAt, so what the ranking shows is also what the mail brings.
 * mailPrizes takes the winners from the board it is given and turns each award into an item.
 */
import { PropConfig } from '#lobby/base/props/propConfig';
import type { Award } from '#lobby/features/contests/prizeMatch/replies';
import { counted, gold, type Item, timed } from '../../../gateway/goods';
import type { World } from '../../../gateway/World';
import { sendMail } from '../../profile/mail/mailbox';
import { type Board, tierOf, winnersOn } from '../common/board';

const FRAME_DAYS = 7;

const frame = (id: number): Award => ({ type: 'tprop', id, count: FRAME_DAYS });
const coins = (count: number): Award => ({ type: 'gold', id: 0, count });
const tickets = (count: number): Award => ({ type: 'ticket', id: 0, count });

/** By the last place of each tier. */
const TIERS: Readonly<Record<number, Award[]>> = {
  1: [coins(3_000_000), frame(120184)],
  2: [coins(1_500_000), frame(120186)],
  3: [coins(800_000), frame(120185)],
  10: [coins(300_000), tickets(100)],
  19: [coins(120_000), tickets(50)],
  49: [coins(50_000), tickets(20)],
  100: [coins(20_000)],
};

/**
 * Place 15 falls under the key 19 and gets 120,000 gold and 50 tickets.
 */
export const awardsAt = (place: number): Award[] => tierOf(TIERS, place) ?? [];

/**
 * The meaning of `count` depends on the type: an amount for gold and tickets, but days for a
 * frame, so `frame(120184)` becomes `timed(120184, 7)`.
 */
function itemOf({ type, id, count }: Award): Item {
  if (type === 'gold') return gold(count);
  return type === 'ticket' ? counted(PropConfig.propDebrisId, count) : timed(id, count);
}

/** `day` is as the players read it. */
export function mailPrizes(board: Board, day: string, world: World): void {
  for (const { player, place, score, prize } of winnersOn(board, TIERS, world))
    sendMail(player, {
      subject: '大奖赛奖励',
      content: `恭喜您在${day}的大奖赛中以${score}积分获得第${place}名，请领取您的奖励。`,
      items: prize.map(itemOf),
    });
}
