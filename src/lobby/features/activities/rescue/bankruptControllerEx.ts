import * as read from '#framework/format/read';
import { ActivityClient, sessionText } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { readProduct } from '#platform/payment/product';
import { UserData } from '#session/userData';

/** For which table the bankrupt gift is offered. */
export interface GiftOffer {
  gameid: number;
  roomlv: number;
  /** The least gold with which one may sit there. */
  mincarry: number;
}

/** `scale`: how many percent more gold. `bpoint` is added to the ids of the gift's events. */
export const readTerms = read.record({ mq: read.record({ scale: read.number, bpoint: read.number }) });

export const readGift = read.record({
  goods: read.optional(readProduct),
  /** What has brought the offer about, for the analytics. */
  type: read.number,
  count: read.number,
});

class BankruptControllerEx extends ActivityClient {
  readonly className = 'BankruptControllerEx';
  protected override readonly service = 'activitySeries';

  getBankerShopInfo(
    gameid: number,
    roomlv: number,
    mincarry: number,
    answer: OnReply<read.Read<typeof readGift>>,
  ): void {
    const { areaid, numid } = UserData;
    const fields = { areaid, ssid: sessionText(), numid, gameid, roomlv, mincarry };
    this.ask('202303/skbankrupt/getgoods', fields, readGift, reply => answer(reply.code, reply.data, reply));
  }
}

export const bankruptControllerEx = new BankruptControllerEx();
