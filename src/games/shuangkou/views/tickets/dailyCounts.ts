import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';

const POPUPS = 'ZW_TICKETACT_POPCNT';
const ofGame = (name: string): string => `ZW_TODAY_${name}_${RoomData.getCurGameId()}`;

const stored = (key: string): unknown => readLocalDataByNumid(UserData.numid, key);
const store = (key: string, value: number | string): void => saveLocalDataByNumid(UserData.numid, key, value);

/** Both counts begin anew each day. */
export function initTicketData(): void {
  const today = new Date().toLocaleDateString('zh-CN');
  if (stored(ofGame('PLAYTIME')) === today) return;
  store(ofGame('PLAYCOUNT'), 0);
  store(POPUPS, 0);
  store(ofGame('PLAYTIME'), today);
}

function todays(key: string): number {
  initTicketData();
  return read.number(stored(key));
}

function countUp(key: string): number {
  const count = todays(key) + 1;
  store(key, count);
  return count;
}

/** Gives the number of this start in the day. */
export const countGameStart = (): number => countUp(ofGame('PLAYCOUNT'));
export const countExitPopup = (): number => countUp(POPUPS);
export const exitPopupsToday = (): number => todays(POPUPS);

/** True once, and never again on this device. */
export function takeFirstTip(): boolean {
  if (read.number(stored(ofGame('FIRSTPOP')))) return false;
  store(ofGame('FIRSTPOP'), 1);
  return true;
}
