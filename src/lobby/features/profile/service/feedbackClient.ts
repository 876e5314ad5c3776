import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { getPhoneType, getPhoneVersion } from '#framework/util/hostInfo';
import { ActivityClient, type Answer, sessionText } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import type { Draft } from './feedbackRules';

const readEntry = read.record({
  id: read.number,
  status: read.code,
  time: read.text,
  message: read.text,
  /** 1 while the answer may be rated. */
  evaluation: read.code,
  /** The rating that was given. */
  evaluation2: read.code,
});
export type FeedbackEntry = read.Read<typeof readEntry>;

/** `numid` is 0 where the service speaks. */
const readLine = read.record({ numid: read.code, adddate: read.text, message: read.text });
export type Line = read.Read<typeof readLine>;

export const readEntries = read.partial({ list: read.list(readEntry) });
export const readLines = read.partial({ list: read.list(readLine) });

const OS_TYPE = 4;

const player = () => ({ areaId: GameConfig.areaid, numid: UserData.numId });

/** Half of a character, as a cut or pasted text can end in, has no encoding. */
const percentEncoded = (text: string): string => encodeURI(text.replace(/\p{Surrogate}/gu, '\ufffd'));

class FeedbackClient extends ActivityClient {
  readonly className = 'feedbackClient';
  protected override readonly service = 'feedback';

  suggest(
    { gameId, isFollowUp, message, mobile, qq, suggestType }: Draft,
    done: (reply: Reply) => void,
  ): void {
    const fields = {
      numid: UserData.numId,
      areaId: GameConfig.areaid,
      gameId,
      osType: OS_TYPE,
      channelId: GameConfig.channelid,
      version: GameConfig.version || '',
      flag: 1,
      resVersion: GameConfig.resversion || '',
      message: percentEncoded(message),
      qq,
      mobile,
      imgs: '',
      callTime: '',
      suggestType,
      form: isFollowUp ? 1 : 0,
      phoneModel: getPhoneType(),
      osDetail: getPhoneVersion(),
    };
    this.claim('api/suggest/addMobileSuggest', fields, read.later, done);
  }

  /** The newest first. Nothing is told of an empty list or a failure. */
  fetchList(got: (entries: FeedbackEntry[]) => void): void {
    const take: Answer<read.Read<typeof readEntries>> = ({ code, data }) => {
      if (code === 0 && data?.list?.length) got(data.list.sort((a, b) => b.id - a.id));
    };
    this.ask('api/suggest/getMobileComments', player(), readEntries, take);
  }

  fetchConversation(id: number, got: (lines: Line[]) => void): void {
    const take: Answer<read.Read<typeof readLines>> = ({ data }) => data?.list && got(data.list);
    const fields = { id, ssid: sessionText(), ...player() };
    this.ask('api/suggest/getMobileCommentDetail', fields, readLines, take);
  }

  rate(sid: number, evaluation: number, done: (reply: Reply) => void): void {
    const { areaId, numid } = player();
    const fields = { areaId, sid, evaluation, osType: OS_TYPE, numid };
    this.claim('api/suggest/addMobileServiceEvaluation', fields, read.later, done);
  }
}

export const feedbackClient = new FeedbackClient();
