import { tell } from '../../../model/bus';
import { ENUM_GAME_STEP } from '../../../model/gameDefine';
import type { GLProtocol } from '../../../model/messages/GLProtocol';
import { TableData } from '../../../model/table/TableData';
import type { Countdown } from './SeatClock';

const { ZW_GAME_STEP_NONE, ZW_GAME_STEP_WIN_LOST, ZW_GAME_STEP_ESCAPE_WIN_LOST } = ENUM_GAME_STEP;
const BETWEEN_HANDS: readonly number[] = [
  ZW_GAME_STEP_NONE,
  ZW_GAME_STEP_WIN_LOST,
  ZW_GAME_STEP_ESCAPE_WIN_LOST,
];

export const isBetweenHands = (): boolean => BETWEEN_HANDS.includes(TableData.getGameStep());

export const endStartCountdown = (): void => TableData.setStartLeftTime(-1);

/** `nTime` is what has gone. Between hands the own clock is the time left to start, which other views show too. */
export function serverCountdown({ nTime, nTimeTotal }: GLProtocol.msgClock, isOwn: boolean): Countdown {
  const time = { total: nTimeTotal, elapsed: nTime };
  if (!isOwn) return time;
  const onSecond = (left: number): void => {
    if (isBetweenHands()) TableData.setStartLeftTime(left);
  };
  return { ...time, onSecond, onEnd: endStartCountdown };
}

/** A player who can't beat the table passes by himself. */
export const PASS_COUNTDOWN: Countdown = {
  total: 3,
  elapsed: 0,
  onEnd: () => tell('buttonLayer', 'tipPass'),
};
