import { Format } from '#framework/format/format';
import { DAY } from '#framework/format/times';
import { HallData } from './hallData';

/** Seconds since the player registered; below zero as long as that time is not known. */
export const accountAge = (): number => Math.ceil(Date.now() / 1000) - HallData.getUserRegisterTime();

/** In his first three days a player gets the relief before any offer. */
export const isYoung = (): boolean => accountAge() <= 3 * DAY;

/** Whether the player's last login was today. */
export const wasHereToday = (): boolean =>
  Format.isSameDay(HallData.getUserLastLoginTime() * 1000, Date.now());
