import { GameConfig } from '#framework/config/gameConfig';
import { isDVSK, isHuaWei, isTPMJ, isVeltrano, isVQSK } from '#framework/util/builds';
import { checkVersion } from '#framework/util/version';
import { refreshPurse, tellArrival } from '#lobby/base/purchase/index';
import { ActivityClient, headOf } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { visitState } from '#session/visit';
import {
  type CardPage,
  CardRequest,
  type Claim,
  type History,
  readCardPage,
  readClaim,
  readHistory,
} from './cardPage';
import { type TableKey, TableKeyString } from './monthConfig';

/** Each edition's last package that could not subscribe at Huawei's store. */
const LAST_WITHOUT_SUBSCRIPTION: [isEdition: () => boolean, version: string][] = [
  [isVeltrano, '5.9.17'],
  [isDVSK, '4.9.17'],
  [isVQSK, '6.9.17'],
  [isTPMJ, '7.9.17'],
];

const isNewHuaWeiApk = (): boolean =>
  LAST_WITHOUT_SUBSCRIPTION.some(([isEdition, version]) => isEdition() && checkVersion(version));

export const canSubscribe = (): boolean => isHuaWei() && isNewHuaWeiApk();

/** The full page that has come last. */
export const MonthCardData = visitState(() => ({ activePageData: readCardPage({}) }));

export type OnClaim = (reply: Reply<Claim>) => void;

/** The cards that bring something on each day of a week or a month. */
class MonthCardController extends ActivityClient<{ getActivePageInfo: [page: CardPage] }> {
  readonly className = 'MonthCardController';

  /** `full` 1 for everything that the cards' own screen shows. */
  getActivePageInfo(full: 0 | 1 = 0, answer?: (code: number) => void): void {
    const typeid = CardRequest.page;
    const channel = full && canSubscribe() ? 'huawei' : '';
    this.ask(`api/${typeid}`, { ...headOf(typeid), full, channel }, readCardPage, ({ code, data }) => {
      if (code === 0 && data) {
        // The short one has no prices, and may come later.
        if (full) MonthCardData.activePageData = data;
        this.HandleMsg('getActivePageInfo', data);
      }
      answer?.(code);
    });
  }

  getAwardLogin(card: TableKey, answer: OnClaim): void {
    this.claimAward(CardRequest.login, card, answer);
  }

  getAwardTask(card: TableKey, answer: OnClaim): void {
    this.claimAward(CardRequest.task, card, answer);
  }

  getAwardAccumulated(card: TableKey, id: number, answer: OnClaim): void {
    this.claimAward(CardRequest.accumulated, card, answer, { id });
  }

  getHistoryGetAwardList(card: TableKey, answer: (reply: Reply<History>) => void): void {
    const typeid = CardRequest.history;
    this.ask(
      `api/${typeid}`,
      { ...headOf(typeid), gameid: GameConfig.gameid, type: TableKeyString[card] },
      readHistory,
      answer,
    );
  }

  private claimAward(typeid: number, card: TableKey, answer: OnClaim, which?: { id: number }): void {
    const type = TableKeyString[card];
    const fields = { ...headOf(typeid), type, ...which, channelid: GameConfig.channelid };
    this.claim(`api/${typeid}`, fields, readClaim, reply => {
      if (reply.code === 0) {
        refreshPurse();
        tellArrival();
      }
      return answer(reply);
    });
  }
}

export const monthCardController = new MonthCardController();
