import { GameConfig } from '#framework/config/index';
import * as read from '#framework/format/read';
import { playerGameDataController } from '#lobby/base/identity/index';
import { ActivityClient, type Answer, sessionText } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { type Granted, type PassPage, type PassState, readGranted, readPage, readState } from './records';
import { rivEvivEdavData } from './rivEvivEdavData';

const refreshGold = (): void => playerGameDataController.reqNewGameInfo();

/** The season's battle pass. */
class RivEvivEdavController extends ActivityClient<{ showRivEvivEdavRed: [] }> {
  readonly className = 'RivEvivEdavController';

  /** Its listeners stay. */
  override init(): void {}

  getActivePageInfo(answer: OnReply<PassPage>): void {
    this.request('index', { channelid: GameConfig.channelid }, readPage, answer, page => {
      if (page) rivEvivEdavData.setActivePageData(page);
    });
  }

  getReddot(answer?: OnReply<PassState>): void {
    this.request('reddot', {}, readState, answer, state => {
      rivEvivEdavData.setActiveReddot(state ?? null);
      this.HandleMsg('showRivEvivEdavRed');
    });
  }

  /** The cost is that of all the levels, in diamonds. */
  getBuylevel(cost: number, answer: Answer): void {
    this.call('buylevel', { cost }, read.later, answer);
  }

  /** Without an id it claims all that can be claimed. */
  getAward(awardid: number | null, answer: OnReply<Granted>): void {
    this.request('rev', { awardid, t: awardid === null ? 'onekey' : '' }, readGranted, answer, refreshGold);
  }

  setSign(answer: OnReply): void {
    this.request('sign', {}, read.later, answer, refreshGold);
  }

  private request<T>(
    name: string,
    fields: object,
    reader: read.Reader<T>,
    answer: OnReply<T> | undefined,
    accepted: (data?: T) => void,
  ): void {
    this.call(name, fields, reader, reply => {
      if (reply.code === 0) accepted(reply.data);
      answer?.(reply.code, reply.data, reply);
    });
  }

  private call<T>(name: string, fields: object, reader: read.Reader<T>, answer: Answer<T>): void {
    const { numid } = UserData;
    this.ask(`202209/skksl/${name}`, { numid, ssid: sessionText(), ...fields }, reader, answer);
  }
}

export const rivEvivEdavController = new RivEvivEdavController();
