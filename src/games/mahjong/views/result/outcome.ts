import { ALL_SEATS } from '../../model/config/seats';
import { type FanList, getSummaryFanCntData } from '../../model/rules/MahFan';
import type { Room } from '../../model/table/room';
import { ENUM_CMF, type Group } from '../../model/tiles/MahComb';
import { winTitleOf } from '../effects/winTitle';
import type { TileGroup } from '../tiles/groupSpots';

export type Ending = 'won' | 'drawn' | 'escaped';

export const endingOf = (fans: FanList, escapeSeat = -1): Ending =>
  escapeSeat > -1 ? 'escaped' : fans.length ? 'won' : 'drawn';

/** Two fans without a name together go by the title of the win. */
export const winName = (fans: FanList): string => getSummaryFanCntData(fans).fanName || winTitleOf(fans).name;

export function winRule(fans: FanList): string {
  const { fanPoint } = getSummaryFanCntData(fans);
  return fanPoint > 0 ? `${winName(fans)} x${fanPoint}倍` : winName(fans);
}

/** The server seats by row: the winner first, then the others who have played the hand. */
export const seatsByRow = (winner: number, hasPlayed: (seat: number) => boolean): number[] => [
  winner,
  ...ALL_SEATS.filter(seat => seat !== winner && hasPlayed(seat)),
];

export function liabilityOf(seat: number, lists: Room['cbFcbList']): 'liable' | 'counter' | undefined {
  const isAmong = (seats: number[] = [], count = 0) => seats.slice(0, count).includes(seat);
  if (isAmong(lists.nfcbSeat, lists.fcbnum)) return 'counter';
  return isAmong(lists.ncbSeat, lists.cbnum) ? 'liable' : undefined;
}

/** The winning hand as it is laid out: the pair goes last. */
export function winningGroups(groups: readonly Pick<Group, 'flag' | 'mahs'>[]): TileGroup[] {
  const pair = groups.find(({ flag }) => flag === ENUM_CMF.CMF_DOUBLE);
  return [...groups.filter(group => group !== pair), ...(pair ? [pair] : [])].map(({ flag, mahs }) => ({
    tiles: mahs.filter(tile => tile > 0),
    faceDown: flag === ENUM_CMF.CMF_CKONG ? 'lower' : undefined,
  }));
}
