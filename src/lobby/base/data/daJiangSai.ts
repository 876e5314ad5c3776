import { localStore } from '#engine';
import { formatDateString } from '#framework/format/dateTexts';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';

// The grand prize match of the day. `HallData` offers all of this as its own.

export interface MatchStanding {
  /** 0 for a player who is not among the ranked. */
  rank: number;
  oldrank: number;
  score: number;
  /** The best of his earlier entries. */
  oldscore: number;
  /** Hands that he has played in this entry, and those that count. */
  index: number;
  total: number;
}

export interface DaJiangSaiSignUp extends MatchStanding {
  /** In seconds; 0 when the match has not told them. */
  begin: number;
  end: number;
  /** Above 0 once the player has signed up. */
  register: number;
  /** The games that count, by id, and their room levels that do. */
  roomids?: Record<number, unknown>;
  base?: Record<number, unknown>;
}

export interface DaJiangSaiInfo {
  /** 0 when the match has answered. */
  flag: number;
  data?: DaJiangSaiSignUp;
}

export interface MatchReport extends MatchStanding {
  /** One of `ReportState`. */
  state: number;
  data?: DaJiangSaiSignUp;
}

const match = visitState(() => ({ info: null as DaJiangSaiInfo | null }));

export const getDaJiangSaiInfo = (): DaJiangSaiInfo | null => match.info;
export const setDaJiangSaiInfo = (info: DaJiangSaiInfo | null): void => void (match.info = info);
export const getDaJiangSaiSignUpInfo = (): DaJiangSaiSignUp | null => match.info?.data ?? null;

// Each tip is shown once a day.

const isMarked = (tip: string): boolean => localStore.getItem(tip + UserData.userId) === formatDateString();
const mark = (tip: string): void => localStore.setItem(tip + UserData.userId, formatDateString());

const ROOM_TIP = 'DAJIANGSAI_ROOM_TIP';
export const getDaJiangSaiTipIsCur = (): boolean => isMarked(ROOM_TIP);
export const setDaJiangSaiTip = (): void => mark(ROOM_TIP);

const START_TIP = 'DAJIANGSAI_START_TIME_TIP';
export const getDaJiangSaiStartTimeIsCur = (): boolean => isMarked(START_TIP);
export const setDaJiangSaiStartTime = (): void => mark(START_TIP);

const RANK_TIP = 'ZW_BIGMATCH_TIPS';

/** Whether a drop in rank may still be told today, in the lobby or at a table. Asking uses the day's one up. */
export function takeDaJiangSaiRankTip(): boolean {
  const today = formatDateString();
  if (readLocalDataByNumid(UserData.numid, RANK_TIP) === today) return false;
  saveLocalDataByNumid(UserData.numid, RANK_TIP, today);
  return true;
}
