import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { ActivityClient, headOf } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { type DaySale, DaySaleRequest, readDaySale } from './daySale';

const PATH = 'api/1';

/** The day's special offer. */
class DaySaleChargeController extends ActivityClient<{ getActInfo: [reply: Reply<DaySale>] }> {
  readonly className = 'DaySaleChargeController';

  /** Code 0 while there is something to be had. */
  getRedInfo(answer: (reply: Reply) => void): void {
    this.ask(PATH, headOf(DaySaleRequest.getRedInfo), read.later, answer);
  }

  getActInfo(): void {
    this.ask(PATH, headOf(DaySaleRequest.getActInfo), readDaySale, reply =>
      this.HandleMsg('getActInfo', reply),
    );
  }

  /** The free draw. */
  getActAward(answer: (reply: Reply) => void): void {
    this.claim(
      PATH,
      { typeid: DaySaleRequest.getActAward, channelid: GameConfig.channelid },
      read.later,
      answer,
    );
  }
}

export const daySaleChargeController = new DaySaleChargeController();
