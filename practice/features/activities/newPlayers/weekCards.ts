import { type readClaim, Status } from '#lobby/features/activities/newPlayers/welfare';
import { dailyStateOf } from '../../../gateway/calendar';
import { gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import { activationOf, isActivated } from './activation';
import { countClaimable, DAYS, dayOf } from './programme';

const FREE = 1;
const PAID = 2;
const DAILY_GOLD = { [FREE]: 2000, [PAID]: 8000 };
type CardType = keyof typeof DAILY_GOLD;

const claimsOf = dailyStateOf('weekCards', (_: Player) => ({ types: [] as number[] }));

/** With today. The paid card's week begins when it is bought, so it can outlast the programme. */
function daysLeft(player: Player, type: CardType): number {
  const first = type === FREE ? 1 : activationOf(player).day;
  return first ? Math.max(0, first + DAYS - dayOf(player)) : 0;
}

export const hasPaidCard = (player: Player): boolean => daysLeft(player, PAID) > 0;

function cardOf(player: Player, type: CardType) {
  const leftDays = daysLeft(player, type);
  const today = claimsOf(player).types.includes(type) ? Status.hadGet : Status.canGet;
  return {
    award: [{ type: 'gold', count: DAILY_GOLD[type] }],
    leftDays,
    status: leftDays ? today : Status.noFinish,
  };
}

export function cardPage(player: Player) {
  const [freeCard, buyCard] = [cardOf(player, FREE), cardOf(player, PAID)];
  return { freeCard, buyCard, redDot: countClaimable([freeCard, buyCard]) };
}

export function claimCard(player: Player, type: number) {
  if (type !== FREE && type !== PAID) return refused('周卡不存在');
  if (type === PAID && !isActivated(player)) return refused('请先激活周卡');
  const { status, award } = cardOf(player, type);
  if (status !== Status.canGet) return refused(status === Status.hadGet ? '今日奖励已领取' : '周卡已结束');
  claimsOf(player).types.push(type);
  grant(player, [gold(DAILY_GOLD[type])]);
  return accepted<typeof readClaim>({ type, award: award[0] });
}
