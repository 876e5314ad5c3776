import { expect, it } from 'vitest';
import { setGameListConfig } from '#lobby/base/data/gameList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { play, until, useLobby } from '#lobby/lobby.fixture';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { MonthCardData, monthCardController, shopTeHuiController } from '../shop/index';
import { luckyBoxController } from './luckyBox/luckyBoxController';
import { activityController } from './notices/activityController';
import { shakeActController } from './shake/shakeActController';
import { dailySignInController } from './signIn/dailySignInController';
import { dailySignInData } from './signIn/dailySignInData';
import { taskController, taskData } from './tasks/taskController';

useLobby();

const unheard = () => {};
const SHOP = 1031;

function askForAll(): void {
  lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);
  dailySignInController.getActivePageInfo(unheard);
  taskController.getTaskListInfo(0, unheard);
  luckyBoxController.getActivePageInfo(unheard);
  monthCardController.getActivePageInfo(1);
  shopTeHuiController.getShopTeHuiInfo();
  activityController.getAnnounceList();
  shakeActController.getActInfo();
  sanFangFuManager.getInstance().reqProductList(SHOP);
}

const kept = (): string[] =>
  Object.entries({
    record: HallData.getLobbyUserAwardInfo().registerTime,
    signIn: dailySignInData.getActivePageData().signList.length,
    tasks: taskData.tasks.length,
    box: luckyBoxController.known.page,
    cards: MonthCardData.activePageData.weekCard,
    offers: shopTeHuiController.known.groups,
    ads: activityController.getActivityHttpInfo('actInfo').length,
    shake: shakeActController.known.actInfo,
    goods: sanFangFuManager.getInstance().getProductInfo(SHOP).length,
  }).flatMap(([name, record]) => (record ? name : []));

it('leaves nothing of a player to the next one, not even an answer that comes late', async () => {
  setGameListConfig([{ gameid: 42038 }]);
  askForAll();
  await until(() => kept().length === 9);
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
