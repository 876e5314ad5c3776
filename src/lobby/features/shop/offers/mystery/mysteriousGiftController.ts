import { Format } from '#framework/format/format';
import * as read from '#framework/format/read';
import { readActInfoFromCache, saveActInfoToCache } from '#framework/util/actInfoCache';
import { ActivityClient, sessionText } from '#lobby/base/requests/activityClient';
import { UserData } from '#session/userData';

/** Times in seconds. */
export const readGift = read.record({
  productid: read.number,
  /** In yuan. */
  price: read.number,
  /** Gold for a yuan, and how many times its price the pack is worth. */
  unit: read.number,
  rate: read.numberOr(1),
  /** 1 while a buyer waits for the next one. */
  state: read.number,
  lastbuytime: read.number,
  cooldowntime: read.number,
  /** On the wire what is left of the offer; here when it ends, so that a stored copy keeps counting. */
  seconds: read.number,
  stime: read.number,
  etime: read.number,
});
export type MysteriousGift = read.Read<typeof readGift>;

const readStored = read.record({ date: read.number, info: read.record({ data: read.optional(readGift) }) });

const ASK = 'getActInfo';

export const nextGiftAt = ({ lastbuytime, cooldowntime }: MysteriousGift): number =>
  lastbuytime + cooldowntime;

/** The gift that some players find in the lobby. */
class MysteriousGiftController extends ActivityClient<{ getActInfo: [gift: MysteriousGift] }> {
  readonly className = 'MysteriousGiftController';
  protected override readonly service = 'activitySeries';

  /** Asks once a day, unless it is forced. A silent answer goes to the caller alone, and a failure to nobody. */
  getActInfo(answer?: (gift: MysteriousGift) => void, isSilent = false, isForced = false): void {
    const { numid } = UserData;
    const deliver = (gift: MysteriousGift) => {
      if (!isSilent) this.HandleMsg(ASK, gift);
      answer?.(gift);
    };
    const { date, info } = readStored(readActInfoFromCache(numid, this.className, ASK));
    if (!isForced && info.data && Format.isSameDay(date, Date.now())) return deliver(info.data);
    const fields = { areaid: 10, numid, ssid: sessionText(), v: 2 };
    this.ask('202212/layerpacket/page', fields, readGift, reply => {
      if (reply.code !== 0 || !reply.data) return;
      reply.data.seconds += Date.now() / 1000;
      saveActInfoToCache(reply, numid, this.className, ASK);
      deliver(reply.data);
    });
  }

  /** For whoever follows: the day's stored answer is out of date. */
  readonly askAnew = (): void => this.getActInfo(undefined, false, true);

  /** It runs, and a buyer's next one still falls into its time. */
  isValidTime(gift: MysteriousGift): boolean {
    const { stime, etime, cooldowntime } = gift;
    const now = Math.floor(Date.now() / 1000);
    return stime <= now && now <= etime && (!cooldowntime || nextGiftAt(gift) <= etime);
  }
}

export const mysteriousGiftController = new MysteriousGiftController();
