import { GameConfig } from '#framework/config/gameConfig';
import { Format } from '#framework/format/format';
import * as read from '#framework/format/read';
import { GameIDList } from '#lobby/base/data/gameIDList';
import type { GameRow } from '#lobby/base/data/gameList';
import { readAwards } from '#lobby/base/tasks/taskAwards';
import { TaskStatus } from '../tasks/taskStatus';

const awards = readAwards('gold', 'prop', 'proptime');

const readPlace = read.partial({ gameid: read.number, VSLVL: read.number });

/** Where a task is played: the JSON text of a record, or of a list that begins with one. */
const readRoom = read.made(read.json(read.later), told => {
  const [own, first] = [readPlace(told), read.list(readPlace)(told)[0]];
  const gameid = own.gameid ?? first?.gameid ?? 0;
  return {
    gameid: gameid === GameIDList.DVDDZ_SK ? GameIDList.DVDDZ : gameid,
    vslvl: own.VSLVL ?? first?.VSLVL ?? -1,
  };
});

const readTask = read.record({
  id: read.number,
  name: read.text,
  gameid: read.number,
  /** 0 for the grand prize. */
  cycle: read.number,
  status: read.code,
  sort: read.number,
  target: read.number,
  progress: read.number,
  awards,
  /** Its thousands tell where "go" leads. */
  type: read.number,
  type2: readRoom,
});
export type GiftTask = read.Read<typeof readTask>;

export const readPeriod = read.record({
  starttime: read.number,
  endtime: read.number,
  /** The banner. */
  url: read.text,
  tasklist: read.list(readTask),
});
export type Period = read.Read<typeof readPeriod>;

export const readList = read.record({ flag: read.code, info: read.maybe(readPeriod) });
export const readClaim = read.record({
  flag: read.code,
  info: read.record({ code: read.code, msg: read.text, awards: read.maybe(awards) }),
});

export const isGrandPrize = ({ cycle }: GiftTask): boolean => cycle === 0;

export const periodText = ({ starttime, endtime }: Period): string =>
  [starttime, endtime].map(time => Format.date(time * 1000, 'MM月DD日')).join('-');

const STATUS_ORDER: number[] = [TaskStatus.claimable, TaskStatus.unfinished, TaskStatus.claimed];

/** The tasks that can be done with these games, in the list's order. */
export function listed(tasks: readonly GiftTask[], games: readonly GameRow[]): GiftTask[] {
  const playable = [0, GameConfig.lobbyid, ...games.map(game => Number(game.enterGameid ?? game.gameid))];
  const rank = ({ status }: GiftTask) => STATUS_ORDER.indexOf(status);
  return tasks
    .filter(({ gameid }) => playable.includes(gameid))
    .sort((a, b) => a.cycle - b.cycle || rank(a) - rank(b) || a.sort - b.sort);
}
