import { GameConfig } from '#framework/config/gameConfig';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { type NewPlayerAward, readNewPlayerAward } from '#lobby/base/requests/subsidies';
import { type Claim, readClaim, readWelfare, type Welfare } from './welfare';

const CLAIMS = {
  getFirstAward: 702,
  getTaskAward: 703,
  getExchangeAward: 704,
  getSignAward: 705,
  getWeekCardAward: 706,
};
type ClaimName = keyof typeof CLAIMS;

type Messages = Record<ClaimName, [claim: Claim]> & {
  getFirstAwardInfo: [gift: NewPlayerAward];
  getActInfo: [welfare: Welfare];
};
type Answer<T> = ((reply: Reply<T>) => void) | undefined;

/** What new players get in their first days. A success is told to everybody before the caller gets his answer. */
class NewPlayerAwardController extends ActivityClient<Messages> {
  readonly className = 'NewPlayerAwardController';

  getFirstAwardInfo(answer?: Answer<NewPlayerAward>): void {
    this.ask('api/700', { typeid: 700 }, readNewPlayerAward, reply => {
      if (reply.code === 0 && reply.data) this.HandleMsg('getFirstAwardInfo', reply.data);
      answer?.(reply);
    });
  }

  getActInfo(answer?: Answer<Welfare>): void {
    this.ask('api/701', { typeid: 701 }, readWelfare, reply => {
      if (reply.code === 0 && reply.data) this.HandleMsg('getActInfo', reply.data);
      answer?.(reply);
    });
  }

  getFirstAward(answer?: Answer<Claim>): void {
    this.claimAward('getFirstAward', answer);
  }

  getTaskAward(answer: Answer<Claim>, sort: number, id: number): void {
    this.claimAward('getTaskAward', answer, { sort, id });
  }

  getExchangeAward(answer: Answer<Claim>, id: number): void {
    this.claimAward('getExchangeAward', answer, { id });
  }

  /** `ids` is the JSON text of the props that he has chosen. */
  getSignAward(answer: Answer<Claim>, sort: number, ids?: string): void {
    this.claimAward('getSignAward', answer, { sort }, ids ? { ids } : {});
  }

  getWeekCardAward(answer: Answer<Claim>, type: number): void {
    this.claimAward('getWeekCardAward', answer, { type });
  }

  private claimAward(name: ClaimName, answer: Answer<Claim>, which = {}, choice = {}): void {
    const typeid = CLAIMS[name];
    const fields = { typeid, ...which, channelid: GameConfig.channelid, ...choice };
    this.claim(`api/${typeid}`, fields, readClaim, reply => {
      const isShown = reply.code !== 0 || !reply.data || this.HandleMsg(name, reply.data);
      answer?.(reply);
      return isShown;
    });
  }
}

export const newPlayerAwardController = new NewPlayerAwardController();
