import { type Stage, sample } from '#gallery/sample';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { UserData } from '#session/userData';

async function deliver({ pass }: Stage): Promise<void> {
  await pass(100);
  UserData.nickname = '湖边听风';
  const award = { gold: 20_000, 120268: 5, 120267: 5 };
  lobbyAwardController.HandleMsg('respSkNatureBack_getInfo', { flag: 1, day: 30, award });
  await pass(400);
}

export default sample('natureBackGift', { show: deliver });

export const opened = sample('natureBackGift', {
  async show(stage) {
    await deliver(stage);
    await stage.tap('btnOpen');
  },
});
