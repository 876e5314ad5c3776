import { WEEK } from '#framework/format/times';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import type { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { UserData } from '#session/userData';
import { COUPON } from './product';

const LAST_REMINDED = 'ZW_LAST_POP_EXCHANGE_DEBRIS';
/** Weeks are counted from this Monday, 2022-08-01 in Beijing. */
const FIRST_WEEK = 1_659_283_200;

export const expiringCoupons = ({ propid, propcnt }: ExchangeProtocol.RespExchangeProps): number =>
  propcnt.filter((_, i) => propid[i] === COUPON).reduce((sum, count) => sum + count, 0);

/** True once a week for each player. `now` is in seconds. */
export function takeWeeklyReminder(now: number): boolean {
  const { numid = 0 } = UserData;
  if (now - readLocalDataByNumid(numid, LAST_REMINDED, FIRST_WEEK) < WEEK) return false;
  saveLocalDataByNumid(numid, LAST_REMINDED, FIRST_WEEK + WEEK * Math.floor((now - FIRST_WEEK) / WEEK));
  return true;
}
