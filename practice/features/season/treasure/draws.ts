import type { HorseData } from '#lobby/base/marquee/runHorseController';
import { AWARD_PREFIX, isTopPrize, LOG_LENGTH, LOTTERY_TYPE } from '#lobby/features/season/treasure/define';
import type { Award } from '#lobby/features/season/treasure/records';
import { timeText } from '../../../gateway/calendar';
import { payDiamonds } from '../../../gateway/goods/diamondPayment';
import { announce, highlighted, pushNews } from '../../../gateway/im';
import type { Player } from '../../../gateway/Player';
import { beads, coins, ownsForEver, pay } from './awards';
import { huntOf, huntTodayOf, type Outcome } from './hunt';
import { gradeFor, pool } from './pool';

/** One bead exactly: the client buys as many boxes as it wants draws. */
export const box = { price: 20, awards: [coins(2000), { ...beads(1), extra: 1 }] };

export function buyBoxes(player: Player, count: number): Outcome {
  if (!Number.isSafeInteger(count) || count < 1) return '购买数量有误';
  if (!payDiamonds(player, box.price * count)) return '钻石不足';
  pay(player, box.awards, count);
  return { bead_num: huntOf(player).beads, awards: box.awards, count };
}

export function draw(player: Player, count: number): Outcome {
  const [hunt, today] = [huntOf(player), huntTodayOf(player)];
  if (count !== LOTTERY_TYPE.ONE && count !== LOTTERY_TYPE.TEM) return '抽奖次数有误';
  if (count === LOTTERY_TYPE.ONE && today.free > 0) today.free--;
  else if (hunt.beads >= count) hunt.beads -= count;
  else return '抽奖宝珠不足';

  const awards = Array.from({ length: count }, () => drawOne(player));
  const addtime = timeText(player.world.clock.now(), 'YYYY-MM-DD hh:mm');
  hunt.log = [{ addtime, count, awards }, ...hunt.log].slice(0, LOG_LENGTH);
  for (const prize of awards.filter(isTopPrize)) announce(player.world, newsOf(player.nickname, prize));
  if (!today.hasDrawn) pushNews(player, newsOf('荷塘月色', pool[1]));
  today.hasDrawn = true;
  return { free_num: today.free, bead_num: hunt.beads, count, awards };
}

function drawOne(player: Player): Award {
  const { random } = player.world;
  const hunt = huntOf(player);
  const grade = gradeFor(random(), hunt.misses);
  const prize = random.pick(pool.filter(one => one.prefix === grade && !ownsForEver(player, one)));
  hunt.misses = grade === AWARD_PREFIX.PREFIX_4 ? hunt.misses + 1 : 0;
  hunt.draws++;
  pay(player, [prize]);
  return prize;
}

function newsOf(winner: string, { name, type }: Award): HorseData {
  const prize = type === 'dprop' ? name.split('x')[0] : name;
  return { horseType: 'treasure', msg: `恭喜 ${highlighted(winner)} 在新春寻宝中抽中 ${prize}！` };
}
