import { expect, it } from 'vitest';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { play, until, useLobby } from '#lobby/lobby.fixture';
import { MonthCardData, monthCardController, shopTeHuiController } from '../shop/index';
import { luckyBoxController } from './luckyBox/luckyBoxController';
import { dailySignInController } from './signIn/dailySignInController';
import { dailySignInData } from './signIn/dailySignInData';
import { taskController, taskData } from './tasks/taskController';

useLobby();

const unheard = () => {};

function askForAll(): void {
  dailySignInController.getActivePageInfo(unheard);
  taskController.getTaskListInfo(0, unheard);
  luckyBoxController.getActivePageInfo(unheard);
  monthCardController.getActivePageInfo(1);
  shopTeHuiController.getShopTeHuiInfo();
}

const kept = (): string[] =>
  Object.entries({
    signIn: dailySignInData.getActivePageData().signList.length,
    tasks: taskData.tasks.length,
    box: luckyBoxController.known.page,
    cards: MonthCardData.activePageData.weekCard,
    ads: shopTeHuiController.groups,
  }).flatMap(([name, record]) => (record ? name : []));

it('leaves nothing of a player to the next one, not even an answer that comes late', async () => {
  askForAll();
  await until(() => kept().length === 5);
  askForAll();
  enterLoadingScene();
  await play();
  expect(kept()).toEqual([]);
});

it("forgets what the server's scripts have told of him", async () => {
  lobbyAwardController.saveData('respSkGetCoupon', { flag: 1 });
  enterLoadingScene();
  await play();
  expect(lobbyAwardController.getData('respSkGetCoupon')).toBeNull();
});
