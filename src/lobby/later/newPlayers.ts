import { ActivityClient } from './activityClient';
import type { OnReply, Reply } from './answers';

export interface NewPlayerAward {
  /** Seconds. */
  countdown?: number;
  /** 0 while the first gift waits. */
  isGet?: number;
  redDot?: number;
}

/** What new players get in their first days. */
class NewPlayerAwardController extends ActivityClient<{ getFirstAwardInfo: [award: NewPlayerAward] }> {
  readonly className = 'NewPlayerAwardController';

  getFirstAwardInfo(answer: (reply: Reply<NewPlayerAward>) => void): void {
    this.ask<NewPlayerAward>('api/700', { typeid: 700 }, reply => {
      if (reply.code === 0 && reply.data) this.HandleMsg('getFirstAwardInfo', reply.data);
      answer(reply);
    });
  }
}

export const newPlayerAwardController = new NewPlayerAwardController();

/** The gift for players of an older package: nobody has one to take. */
export const upgradeGiftController = {
  reqUpgradeAward(_answer: OnReply): void {},
};
