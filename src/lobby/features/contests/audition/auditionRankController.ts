import * as read from '#framework/format/read';
import { ActivityClient, type Answer, sessionText } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { type PersonalInfo, readPersonalInfo } from '../common/records';
import { awardTypeOf, auditionRankData as known } from './auditionRankData';
import { AuditionRankConfig, type Generation, type Period, SELECT_TYPE } from './config';
import { type AwardItem, EMPTY_BOARD, readAwards, readBoard, readNewStars, readScoreInfo } from './records';

const { getOsType } = AuditionRankConfig;

const PATH = 'tvmatch/';
/** The form signs up as this kind of client, whatever the build. */
const APPLYING_CLIENT = 2;

export const readRed = read.record({ red: read.number });
export const readGranted = read.record({ awards: readAwards });
export const readStart = read.record({ score: read.number });

/** This service has the session behind the other fields. */
const endedBySession = (fields: object) => ({ ...fields, ssid: sessionText() });

/** Comes when the reply is in `auditionRankData`. A failed request leaves there what was known before. */
type Fetched = (code: number) => void;

/** The client of the audition's service. */
class AuditionRankController extends ActivityClient {
  readonly className = 'AuditionRankController';
  protected override readonly service = 'audition';

  getAllInfo(): void {
    this.getApplyInfo();
    this.getResetScoreInfo();
    this.getAwardInfo();
  }

  getRank(period: Period, history: Generation, done?: Fetched): void {
    const page = period === SELECT_TYPE.TYPE_YEAR ? 'getyearrank' : 'getmonthrank';
    const store = (board = EMPTY_BOARD) => known.setBoard(period, history, board);
    this.fetch(page, { os: getOsType(), history }, readBoard, store, done);
  }

  getApplyInfo(done?: Fetched): void {
    this.fetch('getapplyinfo', {}, readPersonalInfo, info => (known.applyInfo = info), done);
  }

  getResetScoreInfo(done?: Fetched): void {
    const store = (info = readScoreInfo({})) => {
      known.scoreInfo = info;
      UserData.auditionMatchScore = info.score;
    };
    this.fetch('beforereset', {}, readScoreInfo, store, done);
  }

  getAwardInfo(): void {
    this.fetch('getscorereach', {}, readNewStars, (stars = readNewStars({})) => (known.newStars = stars));
  }

  getAwardRed(done?: Fetched): void {
    this.fetch('getawardred', { os: getOsType() }, readRed, flag => (known.red = flag?.red ?? 0), done);
  }

  /** Only a first sign-up is answered with data. */
  postApplyInfo({ name, mobile, addr }: PersonalInfo, answer: Answer<{ score: number }>): void {
    const form = endedBySession({ name, idno: 0, mobile, addr, clienttype: APPLYING_CLIENT });
    this.claim(`${PATH}apply`, form, readStart, answer);
  }

  postResetScore(answer: Answer): void {
    this.claim(`${PATH}reset`, endedBySession({ clienttype: getOsType() }), read.later, answer);
  }

  /** Takes the prizes of one board, or without a period those of all. */
  postAllAward(period: Period | undefined, answer: Answer<{ awards: AwardItem[] }>): void {
    const form = endedBySession({ os: getOsType(), type: awardTypeOf(period) });
    this.claim(`${PATH}getaward`, form, readGranted, answer);
  }

  private fetch<T>(
    page: string,
    fields: object,
    reader: read.Reader<T>,
    store: (data?: T) => void,
    done?: Fetched,
  ): void {
    const take = ({ code, data }: Reply<T>) => {
      if (code === 0) store(data);
      done?.(code);
    };
    this.ask(PATH + page, endedBySession(fields), reader, take);
  }
}

export const auditionRankController = new AuditionRankController();
