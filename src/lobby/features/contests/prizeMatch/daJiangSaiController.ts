import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { ActivityClient, type Answer } from '#lobby/base/requests/activityClient';
import { type Reply, telling } from '#lobby/base/requests/answers';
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

/** Only what has succeeded is told. */
type Messages = {
  getInfo: [info?: MatchInfo];
  getRank: [ranking?: Ranking];
  signUp: [result?: SignUpResult];
  sendCode: [data: unknown];
  bindMobile: [data: unknown];
};

/** The web service of the grand prize match. */
class DaJiangSaiController extends ActivityClient<Messages> {
  readonly className = 'daJiangSaiController';
  /** `info` is today's match, as it was last told. */
  readonly known = visitState((): { info?: MatchInfo; rankings: Map<string, Reply<Ranking>> } => ({
    rankings: new Map(),
  }));

  getInfo(answer?: Answer<MatchInfo>): void {
    const tell = ({ data }: Reply<MatchInfo>) => {
      this.known.info = data;
      this.HandleMsg('getInfo', data);
    };
    this.ask(`${SERVICE}/info`, withPlayer(), readMatchInfo, telling(tell, answer));
  }

  /** What `getRank` has learnt of a day, also that it has no ranking. */
  knownRank(date: string): Reply<Ranking> | undefined {
    return this.known.rankings.get(date);
  }

  getRank(date: string, answer?: Answer<Ranking>): void {
    const tell = telling<Ranking>(({ data }) => this.HandleMsg('getRank', data), answer);
    this.ask(`${SERVICE}/rank`, withPlayer({ date }), readRanking, reply => {
      if (reply.code === 0 && reply.data) this.known.rankings.set(reply.data.date || date, reply);
      if (reply.code === NO_RANKING) this.known.rankings.set(date, reply);
      tell(reply);
    });
  }

  signUp(answer?: Answer<SignUpResult>): void {
    const tell = telling<SignUpResult>(({ data }) => this.HandleMsg('signUp', data), answer);
    this.claim(`${SERVICE}/signup`, withPlayer(), readSignUp, tell);
  }

  sendCode(mobile: string, answer?: Answer): void {
    const tell = telling(({ data }) => this.HandleMsg('sendCode', data), answer);
    this.claim(`${SERVICE}/sendcode`, withPlayer({ mobile }), read.later, tell);
  }

  bindMobile(mobile: string, code: string, answer?: Answer): void {
    const tell = telling(({ data }) => this.HandleMsg('bindMobile', data), answer);
    this.claim(`${SERVICE}/bindmobile`, withPlayer({ mobile, code }), read.later, tell);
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
