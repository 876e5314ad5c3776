import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';

/** The day's special offer. */
class DaySaleChargeController extends ActivityClient {
  readonly className = 'DaySaleChargeController';

  /** Code 0 while it is open. */
  getRedInfo(answer: (reply: Reply) => void): void {
    this.ask('api/1', { typeid: 10023 }, read.later, answer);
  }
}

/** Times in seconds. */
const readGift = read.record({
  stime: read.number,
  etime: read.number,
  lastbuytime: read.number,
  /** How long a buyer waits for the next one. */
  cooldowntime: read.number,
});
type MysteriousGift = read.Read<typeof readGift>;

/** The gift that some players find in the lobby. */
class MysteriousGiftController extends ActivityClient {
  readonly className = 'MysteriousGiftController';

  getActInfo(answer: (reply: Reply<MysteriousGift>) => void): void {
    const { numid } = UserData;
    this.ask('202212/layerpacket/page', { areaid: 10, numid, v: 2 }, readGift, answer);
  }

  isValidTime(gift?: MysteriousGift): boolean {
    if (!gift) return false;
    const { stime, etime, lastbuytime, cooldowntime } = gift;
    const now = Math.floor(Date.now() / 1000);
    return stime <= now && now <= etime && (!cooldowntime || lastbuytime + cooldowntime <= etime);
  }
}

/** A card without word of its dot has one. */
const readCard = read.record({ isBuy: read.code, redDot: read.numberOr(1) });
const readCards = read.partial({ monthCard: readCard, weekCard: readCard });
export type Cards = read.Read<typeof readCards>;

/** The cards that bring something on each day of a week or a month. */
class MonthCardController extends ActivityClient<{ getActivePageInfo: [cards?: Cards] }> {
  readonly className = 'MonthCardController';

  /** `full` 1 for everything that the cards' own screen shows. */
  getActivePageInfo(full: 0 | 1, answer?: (code: number) => void): void {
    this.ask('api/721', { typeid: 721, full }, readCards, reply => {
      if (reply.code === 0) this.HandleMsg('getActivePageInfo', reply.data);
      answer?.(reply.code);
    });
  }
}

export const daySaleChargeController = new DaySaleChargeController();
export const mysteriousGiftController = new MysteriousGiftController();
export const monthCardController = new MonthCardController();
