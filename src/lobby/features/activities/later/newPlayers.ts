import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { OnReply, Reply } from '#lobby/base/requests/answers';
import { type NewPlayerAward, readNewPlayerAward } from '#lobby/base/requests/subsidies';

/** What new players get in their first days. */
class NewPlayerAwardController extends ActivityClient<{ getFirstAwardInfo: [award: NewPlayerAward] }> {
  readonly className = 'NewPlayerAwardController';

  getFirstAwardInfo(answer: (reply: Reply<NewPlayerAward>) => void): void {
    this.ask('api/700', { typeid: 700 }, readNewPlayerAward, reply => {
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
