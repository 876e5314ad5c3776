import { tell } from '../../../model/bus';
import type { GLProtocol } from '../../../model/messages/GLProtocol';
import { TableData } from '../../../model/table/TableData';
import type { Countdown } from './SeatClock';

export const endStartCountdown = (): void => TableData.setStartLeftTime(-1);

/** `nTime` is what has gone. Between hands the own clock is the time left to start, which other views show too. */
export function serverCountdown({ nTime, nTimeTotal }: GLProtocol.msgClock, isOwn: boolean): Countdown {
  const time = { total: nTimeTotal, elapsed: nTime };
  if (!isOwn) return time;
  const onSecond = (left: number): void => {
    if (TableData.isBetweenHands()) TableData.setStartLeftTime(left);
  };
  return { ...time, onSecond, onEnd: endStartCountdown };
}

/** A player who can't beat the table passes by himself. */
export const PASS_COUNTDOWN: Countdown = {
  total: 3,
  elapsed: 0,
  onEnd: () => tell('buttonLayer', 'tipPass'),
};
