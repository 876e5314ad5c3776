import { isSoldOut } from '#lobby/features/season/treasure/define';
import type { Award, ShopEntry } from '#lobby/features/season/treasure/records';
import type { Player } from '../../../gateway/Player';
import { DOUBLE_CARD, NO_LOSS_CARD, ROSE } from '../../../gateway/props';
import { coins, dress, ownsForEver, pay, props, RABBIT_CARDS, RABBIT_FRAME } from './awards';
import { huntOf, type Outcome } from './hunt';

const shelf: [label: string, goods: Award, need: number, times: number][] = [
  ['限量', dress(RABBIT_CARDS, 7), 50, 1],
  ['极品', dress(RABBIT_FRAME), 1000, 1],
  ['极品', coins(100_000), 600, 2],
  ['热门', props(DOUBLE_CARD, 2), 120, 5],
  ['热门', props(NO_LOSS_CARD, 1), 100, 5],
  ['其他', props(ROSE, 5), 30, 20],
];

/** A dress that he has for ever counts as sold out. */
export const shopOf = (player: Player): ShopEntry[] =>
  shelf.map(([intro, goods, need, times], i) => {
    const id = i + 1;
    const current_times = ownsForEver(player, goods) ? times : (huntOf(player).bought[id] ?? 0);
    return { id, intro, need, times, current_times, awards: [goods] };
  });

export function exchange(player: Player, id: number): Outcome {
  const entry = shopOf(player).find(one => one.id === id);
  const hunt = huntOf(player);
  if (!entry) return '商品不存在';
  if (isSoldOut(entry)) return '已售罄';
  if (hunt.tokens < entry.need) return '元宝不足';
  hunt.tokens -= entry.need;
  hunt.bought[id] = entry.current_times + 1;
  pay(player, entry.awards);
  return { token_num: hunt.tokens, id, awards: entry.awards };
}
