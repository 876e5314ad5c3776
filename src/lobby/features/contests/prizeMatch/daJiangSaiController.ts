import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { ActivityClient, type Answer } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import {
  type MatchInfo,
  NO_RANKING,
  type Ranking,
  readMatchInfo,
  readRanking,
  readSignUp,
  type SignUpResult,
} from './replies';

const SERVICE = '202208/skmatch';

/** Each tier of prizes ends before one of these places. */
const THRESHOLDS = [101, 50, 20, 11, 4, 3, 2];

/** 7 for the winner, 0 for one who gets nothing. */
const getRankLevel = (rank: number): number => (rank ? THRESHOLDS.filter(next => next > rank).length : 0);

const withPlayer = (fields?: object) => ({ numid: UserData.numid, areaid: UserData.areaid, ...fields });

/** The web service of the grand prize match. */
class DaJiangSaiController extends ActivityClient {
  readonly className = 'daJiangSaiController';
  /** `info` is today's match, as it was last told. */
  readonly known = visitState((): { info?: MatchInfo; rankings: Map<string, Reply<Ranking>> } => ({
    rankings: new Map(),
  }));

  getInfo(answer: Answer<MatchInfo>): void {
    this.ask(`${SERVICE}/info`, withPlayer(), readMatchInfo, reply => {
      if (reply.code === 0) this.known.info = reply.data;
      answer(reply);
    });
  }

  /** What `getRank` has learnt of a day, also that it has no ranking. */
  knownRank(date: string): Reply<Ranking> | undefined {
    return this.known.rankings.get(date);
  }

  getRank(date: string, answer: Answer<Ranking>): void {
    this.ask(`${SERVICE}/rank`, withPlayer({ date }), readRanking, reply => {
      if (reply.code === 0 && reply.data) this.known.rankings.set(reply.data.date || date, reply);
      if (reply.code === NO_RANKING) this.known.rankings.set(date, reply);
      answer(reply);
    });
  }

  signUp(answer: Answer<SignUpResult>): void {
    this.postOnce(`${SERVICE}/signup`, withPlayer(), readSignUp, answer);
  }

  sendCode(mobile: string, answer: Answer): void {
    this.post(`${SERVICE}/sendcode`, withPlayer({ mobile }), read.later, answer);
  }

  bindMobile(mobile: string, code: string, answer: Answer): void {
    this.postOnce(`${SERVICE}/bindmobile`, withPlayer({ mobile, code }), read.later, answer);
  }

  /** Whether the player falls into a lower tier of the prizes. */
  isDownRankAward(rank: number, oldRank: number): boolean {
    return getRankLevel(rank) < getRankLevel(oldRank);
  }
}

export const daJiangSaiController = new DaJiangSaiController();

Hall.add('daJiangSaiController', daJiangSaiController);

declare module '#framework/hall' {
  interface HallServices {
    daJiangSaiController: DaJiangSaiController;
  }
}
