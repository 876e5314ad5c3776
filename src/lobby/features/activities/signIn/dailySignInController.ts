import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { refreshPurse } from '#lobby/base/purchase/index';
import { ActivityClient, type Answer, headOf } from '#lobby/base/requests/activityClient';
import { inParts, type OnReply, type Reply, telling } from '#lobby/base/requests/answers';
import {
  type ActivePageData,
  dailySignInData,
  readPage,
  readSigned,
  readWinners,
  type Signed,
  SignInType,
} from './dailySignInData';

const TypeId = { page: 707, winners: 708, buyCard: 709, sign: 710 } as const;

export const readPurchase = read.record({
  leftGoldNum: read.number,
  newCardNum: read.number,
  newBuyCardNum: read.number,
});

/** What has succeeded is kept before the caller hears of it. */
const keeping = <T>(keep: (data: T) => void, answer?: OnReply<T>): Answer<T> =>
  telling(({ data }) => data && keep(data), inParts(answer));

/** An award for each day of the month on which the player signs in. */
class DailySignInController extends ActivityClient<{ signInPage: [page: ActivePageData] }> {
  readonly className = 'DailySignInController';

  getActivePageInfo(answer?: OnReply): void {
    const keep = keeping((page: ActivePageData) => {
      dailySignInData.setActivePageData(page);
      this.HandleMsg('signInPage', page);
    }, answer);
    this.ask(`api/${TypeId.page}`, headOf(TypeId.page), readPage, keep);
  }

  getDiamondShowInfo(answer?: OnReply): void {
    const keep = keeping(dailySignInData.setDiamondShowData, answer);
    this.ask(`api/${TypeId.winners}`, headOf(TypeId.winners), readWinners, keep);
  }

  getBuyReSignInCardInfo(answer: Answer): void {
    const keep = ({ data }: Reply<read.Read<typeof readPurchase>>) =>
      data &&
      dailySignInData.updateActivePageData({
        cardNum: data.newCardNum,
        buyCardNum: data.newBuyCardNum,
        goldNum: data.leftGoldNum,
      });
    this.claim(`api/${TypeId.buyCard}`, headOf(TypeId.buyCard), readPurchase, telling(keep, answer));
  }

  getBuySignInAndReSignInInfo(type: SignInType = SignInType.signIn, answer?: OnReply<Signed>): void {
    const form = { ...headOf(TypeId.sign), type, channelid: GameConfig.channelid };
    this.claim(
      `api/${TypeId.sign}`,
      form,
      readSigned,
      keeping(() => refreshPurse(), answer),
    );
  }
}

export const dailySignInController = new DailySignInController();
