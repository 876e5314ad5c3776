import * as read from '#framework/format/read';
import { WEEK } from '#framework/format/times';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { ActivityClient, type Answer } from '#lobby/base/requests/activityClient';
import { telling } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { type PersonalInfo, readPersonalInfo } from '../common/records';
import { MATCH_PATH } from './certificates';
import { type Board, BoardType, type Info, readBoard, readInfo, readPlayed } from './replies';

/** What is known of the player's sign-up for the online match. */
export const SignUp = { unknown: 0, missing: 1, done: 2 } as const;
export type SignUp = (typeof SignUp)[keyof typeof SignUp];

const Mark = {
  signUp: 'AUDITIONRANK_ENTERROOM_2023TV_APPKLY',
  invitedAt: 'DURURO_DIR_RANK_2023_ROOM_TIP_ONCE',
  played: 'DURURO_DIR_RANK_2023_HAD_PLAY_GAME',
  registered: 'DURURO_DIR_RANK_2023_WRITE_PERSON_INFO',
};

const CLIENT = { clienttype: 2 };

const marked = (key: string): unknown => readLocalDataByNumid(UserData.numid, key);
const mark = (key: string, value: unknown): void => saveLocalDataByNumid(UserData.numid, key, value);

type Messages = {
  getInfo: [info: Info];
  apply: [];
  getRank: [board: Board];
  getOverallRank: [board: Board];
  getPersonalInfo: [info: PersonalInfo | undefined, message: string | undefined];
};

/** The client of the online match. It publishes what has succeeded; a failure reaches the caller alone. */
class ShuangKouRankController extends ActivityClient<Messages> {
  readonly className = 'shuangKouRankController';
  protected override readonly service = 'onlineMatch';
  /** As they last came, by type. */
  readonly known = visitState((): { boards: Partial<Record<number, Board>> } => ({ boards: {} }));
  /** When they came, in ms. */
  private readonly cameAt = new WeakMap<Board, number>();

  /** A sign-up that was missing may have been made elsewhere since, so it is asked for again. */
  override init(): void {
    this.known.boards = {};
    if (this.getShuangKouRankApply() === SignUp.missing) this.setShuangKouRankApply(SignUp.unknown);
  }

  getInfo(answer?: Answer<Info>): void {
    this.call('ask', 'getinfo', {}, readInfo, answer, ({ data }) => data && this.HandleMsg('getInfo', data));
  }

  apply(answer: Answer): void {
    this.call('claim', 'apply', CLIENT, read.later, answer, () => {
      this.setShuangKouRankApply(SignUp.done);
      this.HandleMsg('apply');
    });
  }

  getRank(type: number = BoardType.current, answer?: Answer<Board>): void {
    this.call('ask', 'getrank', { ...CLIENT, type }, readBoard, answer, ({ data }) => {
      if (!data) return;
      this.known.boards[data.type] = data;
      this.cameAt.set(data, Date.now());
      this.HandleMsg('getRank', data);
    });
  }

  /** Seconds until the board ends, if it does. */
  timeLeft(board: Board): number {
    return (board.lifetime ?? 0) - Math.round((Date.now() - (this.cameAt.get(board) ?? Date.now())) / 1000);
  }

  /** The total board, also while another one runs. */
  getOverallRank(answer?: Answer<Board>): void {
    this.call('ask', 'getoverallrank', {}, readBoard, answer, ({ data }) => {
      if (data) this.HandleMsg('getOverallRank', data);
    });
  }

  getPersonalInfo(answer?: Answer<PersonalInfo>): void {
    this.call('ask', 'getpersonalinfo', {}, readPersonalInfo, answer, ({ data, message }) =>
      this.HandleMsg('getPersonalInfo', data, message),
    );
  }

  fillPersonalInfo(info: PersonalInfo & { province: string; city: string }, answer: Answer): void {
    const { name, province, city, addr, mobile } = info;
    this.call('claim', 'fillpersonalinfo', { name, province, city, addr, mobile }, read.later, answer);
  }

  checkPlayGame(answer: Answer<{ status: number }>): void {
    this.call('ask', 'checkplaygame', {}, readPlayed, answer);
  }

  getShuangKouRankApply(): SignUp {
    return read.number(marked(Mark.signUp)) as SignUp;
  }

  setShuangKouRankApply(state: SignUp): void {
    mark(Mark.signUp, state);
  }

  /** 1 when the match's room has invited the player within the last week. */
  getShuangKouRankRoomTipOnce(): number {
    return Number(Date.now() / 1000 - read.number(marked(Mark.invitedAt)) < WEEK);
  }

  setShuangKouRankRoomTipOnce(): void {
    mark(Mark.invitedAt, Date.now() / 1000);
  }

  getShuangKouRankHadPlayGame(): number {
    return read.number(marked(Mark.played));
  }

  setShuangKouRankHadPlayGame(status: number): void {
    mark(Mark.played, status);
  }

  /** Empty until the player has registered his details, of which the device keeps none. */
  getShuangKouRankPersonInfo(): string {
    return ['', '0'].includes(read.text(marked(Mark.registered))) ? '' : '1';
  }

  setShuangKouRankPersonInfo(): void {
    mark(Mark.registered, '1');
  }

  getIsRankStart(): boolean {
    return Date.now() >= Date.parse('2023/7/1');
  }

  private call<T>(
    how: 'ask' | 'claim',
    page: string,
    fields: object,
    data: read.Reader<T>,
    answer?: Answer<T>,
    publish: Answer<T> = () => {},
  ): void {
    const { numId: numid, areaId: areaid } = UserData;
    this[how](`${MATCH_PATH}/${page}`, { numid, areaid, ...fields }, data, telling(publish, answer));
  }
}

export const shuangKouRankController = new ShuangKouRankController();
