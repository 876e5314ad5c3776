import { localStore } from '#engine';
import { formatDateString } from '#framework/format/dateTexts';
import { UserData } from '#session/userData';

// The grand prize match of the day. `HallData` offers all of this as its own.

export interface DaJiangSaiSignUp {
  /** In seconds. */
  begin: number;
  end: number;
  /** Above 0 once the player has signed up. */
  register: number;
  /** Hands that he has played in it, and those that count. */
  index: number;
  total: number;
  /** The games that count, by id, and their room levels that do. */
  roomids?: Record<number, unknown>;
  base?: Record<number, unknown>;
}

export interface DaJiangSaiInfo {
  /** 0 when the match has answered. */
  flag: number;
  data?: DaJiangSaiSignUp;
}

let _daJiangSai: DaJiangSaiInfo | null = null;

export const getDaJiangSaiInfo = (): DaJiangSaiInfo | null => _daJiangSai;
export const setDaJiangSaiInfo = (info: DaJiangSaiInfo | null): void => void (_daJiangSai = info);
export const getDaJiangSaiSignUpInfo = (): DaJiangSaiSignUp | null => _daJiangSai?.data ?? null;

// Each tip is shown once a day.

const isMarked = (tip: string): boolean => localStore.getItem(tip + UserData.userId) === formatDateString();
const mark = (tip: string): void => localStore.setItem(tip + UserData.userId, formatDateString());

const ROOM_TIP = 'DAJIANGSAI_ROOM_TIP';
export const getDaJiangSaiTipIsCur = (): boolean => isMarked(ROOM_TIP);
export const setDaJiangSaiTip = (): void => mark(ROOM_TIP);

const START_TIP = 'DAJIANGSAI_START_TIME_TIP';
export const getDaJiangSaiStartTimeIsCur = (): boolean => isMarked(START_TIP);
export const setDaJiangSaiStartTime = (): void => mark(START_TIP);
