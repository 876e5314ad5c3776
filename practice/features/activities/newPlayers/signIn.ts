import * as read from '#framework/format/read';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import { type readClaim, Status } from '#lobby/features/activities/newPlayers/welfare';
import { gold, grant, prop } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { ROSE } from '../../../gateway/props';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import { countClaimable, dayOf } from './programme';

interface Award {
  type: 'gold' | 'prop' | 'wallpapers';
  /** Of a prop to wear the days. */
  count: number;
  id?: number;
  plist?: { id: number; name?: string }[];
  select?: number;
}

/** Table cloths, a bubble and card faces: not every edition has a place for wallpapers. No level lends them to a newcomer. */
const DRESS = [120204, 120205, 120206, 120403, 120386, 120394];
const TO_CHOOSE = 3;

const golden = (count: number): Award => ({ type: 'gold', count });
const plist = DRESS.map(id => ({ id, name: findProp(id)?.name }));

const days: readonly { title: string; awards: Award[] }[] = [
  { title: '3000金币', awards: [golden(3000)] },
  { title: '装扮6选3', awards: [{ type: 'wallpapers', count: 7, plist, select: TO_CHOOSE }] },
  { title: '5000金币', awards: [golden(5000)] },
  { title: '道具礼包', awards: [golden(2000), { type: 'prop', id: ROSE, count: 5 }] },
  { title: '8000金币', awards: [golden(8000)] },
  { title: '1万金币', awards: [golden(10_000)] },
  { title: '豪华礼包', awards: [golden(20_000), { type: 'prop', id: ROSE, count: 10 }] },
];

const signedBy = stateOf('newPlayerSignIn', (_: Player) => ({ days: [] as number[] }));

function statusOf(player: Player, day: number): number {
  if (signedBy(player).days.includes(day)) return Status.hadGet;
  if (day === dayOf(player)) return Status.canGet;
  return day < dayOf(player) ? Status.noFinish : Status.locked;
}

export function signPage(player: Player) {
  const signList = days.map((day, i) => ({ ...day, sort: i + 1, status: statusOf(player, i + 1) }));
  return { signList, redDot: countClaimable(signList) };
}

/** Nothing unless they are so many different ones of those on offer. */
function chosenIn(text: string): number[] | undefined {
  const ids = read.list(read.number)(text.match(/\d+/g));
  const offered = DRESS.filter(id => ids.includes(id));
  return ids.length === TO_CHOOSE && offered.length === TO_CHOOSE ? ids : undefined;
}

export function claimDay(player: Player, sort: number, ids: string) {
  const day = days[sort - 1];
  const status = day && statusOf(player, sort);
  if (status !== Status.canGet)
    return refused(status === Status.hadGet ? '今日已签到' : '只能领取当天的奖励');
  const chosen = chosenIn(ids);
  if (!chosen && day.awards.some(({ select }) => select)) return refused(`请选择${TO_CHOOSE}个不同的装扮`);
  const awards = day.awards.flatMap(({ type, count, id, select }) =>
    (select && chosen ? chosen : [id]).map(id => ({ type, count, id })),
  );
  signedBy(player).days.push(sort);
  grant(
    player,
    awards.map(({ id, count }) => (id ? prop(id, count) : gold(count))),
  );
  return accepted<typeof readClaim>({ sort, awards });
}
