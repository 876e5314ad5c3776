import { UserData } from '#session/userData';
import { ActivityClient } from './activityClient';
import type { Reply } from './answers';

/** The day's special offer. */
class DaySaleChargeController extends ActivityClient {
  readonly className = 'DaySaleChargeController';

  /** Code 0 while it is open. */
  getRedInfo(answer: (reply: Reply) => void): void {
    this.ask('api/1', { typeid: 10023 }, answer);
  }
}

/** Times in seconds. */
interface MysteriousGift {
  stime: number;
  etime: number;
  lastbuytime: number;
  /** How long a buyer waits for the next one. */
  cooldowntime: number;
}

/** The gift that some players find in the lobby. */
class MysteriousGiftController extends ActivityClient {
  readonly className = 'MysteriousGiftController';

  getActInfo(answer: (reply: Reply<MysteriousGift>) => void): void {
    const { numid } = UserData;
    this.ask<MysteriousGift>('202212/layerpacket/page', { areaid: 10, numid, v: 2 }, answer);
  }

  isValidTime(gift?: MysteriousGift): boolean {
    if (!gift) return false;
    const { stime, etime, lastbuytime, cooldowntime } = gift;
    const now = Math.floor(Date.now() / 1000);
    return stime <= now && now <= etime && (!cooldowntime || lastbuytime + cooldowntime <= etime);
  }
}

export interface Card {
  isBuy: number;
  redDot?: number;
}

export interface Cards {
  monthCard?: Card;
  weekCard?: Card;
}

/** The cards that bring something on each day of a week or a month. */
class MonthCardController extends ActivityClient<{ getActivePageInfo: [cards?: Cards] }> {
  readonly className = 'MonthCardController';

  /** `full` 1 for everything that the cards' own screen shows. */
  getActivePageInfo(full: 0 | 1, answer?: (code: number) => void): void {
    this.ask<Cards>('api/721', { typeid: 721, full }, reply => {
      if (reply.code === 0) this.HandleMsg('getActivePageInfo', reply.data);
      answer?.(reply.code);
    });
  }
}

export const daySaleChargeController = new DaySaleChargeController();
export const mysteriousGiftController = new MysteriousGiftController();
export const monthCardController = new MonthCardController();
