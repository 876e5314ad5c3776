import type { readPage, readSigned, readWinners } from '#lobby/features/activities/signIn/dailySignInData';
import { DIAMOND_DRAW } from '#lobby/features/activities/signIn/rules';
import {
  dailyStateOf,
  daysBetween,
  monthlyStateOf,
  monthStart,
  nextMonthStart,
} from '../../../gateway/calendar';
import { vipLevel } from '../../../gateway/charges';
import type { Feature } from '../../../gateway/Feature';
import { grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import type { World } from '../../../gateway/World';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { buyCard, cardConfig, cardsOf } from './cards';
import { DRAW_DAY, inDiamonds, type Prize, prizesOf } from './month';

const [SIGN, RE_SIGN] = [1, 2];
const MOST_WINNERS = 30;

const monthOf = monthlyStateOf('signedDays', (_: Player) => ({ signDays: 0 }));
const todayOf = dailyStateOf('signedToday', (_: Player) => ({ todayIsSign: 0 }));
const winnersOf = monthlyStateOf('signInWinners', (_: World) => ({
  list: [] as { nickname: string; prizename: string }[],
}));

const told = (prizes: readonly Prize[]) => prizes.map(({ award }) => award);

function standing(player: Player) {
  const now = player.world.clock.now();
  const first = monthStart(now);
  const { signDays } = monthOf(player);
  const { todayIsSign } = todayOf(player);
  return {
    signDays,
    todayIsSign,
    monthDays: daysBetween(first, nextMonthStart(now)),
    canReSignDays: daysBetween(first, now) - (signDays - todayIsSign),
  };
}

function page(player: Player) {
  const days = standing(player);
  const { held, bought } = cardsOf(player);
  const signList = Array.from({ length: days.monthDays }, (_, i) => {
    const { award, flag, vip } = prizesOf(i + 1);
    return { award, flag, vip: told(vip) };
  });
  const isVip = Number(vipLevel(player) > 0);
  return { ...days, signList, isVip, cardConfig, cardNum: held, buyCardNum: bought, goldNum: player.gold };
}

function refusalOf(player: Player, type: number): string | undefined {
  const { todayIsSign, canReSignDays } = standing(player);
  if (type === SIGN) return todayIsSign ? '今日已签到' : undefined;
  if (type !== RE_SIGN) return '签到类型错误';
  if (canReSignDays <= 0) return '没有可以补签的日期';
  return cardsOf(player).held ? undefined : '补签卡不足';
}

function draw({ world, nickname }: Player): Prize {
  const { diamonds } = world.random.weighted(DIAMOND_DRAW, ({ odds }) => Number(odds));
  const prize = inDiamonds(diamonds, 'sdiamond');
  const winners = winnersOf(world);
  winners.list = [{ nickname, prizename: prize.award.name }, ...winners.list].slice(0, MOST_WINNERS);
  return prize;
}

function sign(player: Player, type: number) {
  const refusal = refusalOf(player, type);
  if (refusal) return refused(refusal);
  if (type === SIGN) todayOf(player).todayIsSign = 1;
  else cardsOf(player).held--;
  const day = ++monthOf(player).signDays;
  const prize = day === DRAW_DAY ? draw(player) : prizesOf(day);
  const extras = vipLevel(player) ? prizesOf(day).vip : [];
  grant(
    player,
    [prize, ...extras].flatMap(({ item, besides }) => (besides ? [item, besides] : item)),
  );
  return accepted<typeof readSigned>({ award: prize.award, vip: told(extras) });
}

/** An award for each day of the month that is signed, in time or afterwards with a card. */
export const signIn: Feature = {
  pages: {
    'GET /api/707': forSession(player => accepted<typeof readPage>(page(player))),
    'GET /api/708': forSession(({ world }) => accepted<typeof readWinners>(winnersOf(world))),
    'POST /api/709': forSession(buyCard),
    'POST /api/710': forSession((player, { type }) => sign(player, Number(type))),
  },
};
