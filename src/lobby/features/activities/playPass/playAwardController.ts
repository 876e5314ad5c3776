import * as read from '#framework/format/read';
import { ActivityClient, sessionText } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { ChargeItemType } from '#lobby/base/tools/chargeItems';
import { readProduct, type SentProduct } from '#platform/payment/product';
import { UserData } from '#session/userData';

const readTerms = read.record({
  richex: read.record({ value: read.table(read.number) }),
  ext: read.record({ originalprice: read.number, discount: read.number }),
  sendrich: read.list(read.record({ type: read.number, cnt: read.number })),
});

type SentTier = Omit<SentProduct, 'ext' | 'sendrich'> & read.Sent<typeof readTerms>;

function tierOf(value: unknown) {
  const { richex, ext, sendrich } = readTerms(value);
  const extra = (kind: number): number => sendrich.find(({ type }) => type === kind)?.cnt ?? 0;
  return {
    goods: readProduct(value),
    listPrice: ext.originalprice,
    tenths: ext.discount,
    uses: richex.value[1] ?? 0,
    /** The gold up to which a use refills. */
    level: richex.value[2] ?? 0,
    bonusGold: extra(ChargeItemType.GOLD),
    frameDays: extra(ChargeItemType.PROP_TIME),
  };
}
export type Tier = ReturnType<typeof tierOf>;

const readTier: read.Reader<Tier, SentTier> = tierOf;

export const readPassPage = read.record({
  /** The tier that he holds, from 1; 0 for none. */
  buy: read.number,
  left_num: read.number,
  countdown: read.number,
  sale_num: read.number,
  scroll_list: read.list(read.record({ time: read.text, userid: read.text, type: read.number })),
  goods: read.list(readTier),
});
export type PassPage = read.Read<typeof readPassPage>;

/** The page of the play pass. Each screen keeps what it has fetched, so nothing outlasts a login. */
class PlayAwardController extends ActivityClient {
  readonly className = 'PlayAwardController';
  protected override readonly service = 'activitySeries';

  getActivePageInfo(answer: OnReply<PassPage>): void {
    const { numid, areaid } = UserData;
    const fields = { numid, ssid: sessionText(), areaid };
    this.ask('202209/skplaybag/info', fields, readPassPage, reply => answer(reply.code, reply.data, reply));
  }
}

export const playAwardController = new PlayAwardController();
