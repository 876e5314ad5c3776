import { beforeAll, expect, it } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import type { ControllerChannel } from '#framework/events/controllerChannel';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import {
  luckyBoxController,
  newPlayerAwardController,
  shakeActController,
} from '#lobby/features/activities/index';
import { mailController } from '#lobby/features/profile/index';
import { rivEvivEdavController, treasureController, treasureData } from '#lobby/features/season/index';
import { monthCardController } from '#lobby/features/shop/index';
import { UserData } from '#session/userData';
import { useLoggedInPlayer } from '../gateway/player.fixture';

useLoggedInPlayer();

beforeAll(() => {
  muteConsole('log', 'warn');
  lobbyAwardController.init();
});

type Channel = Pick<ControllerChannel, 'onHandleMsgNew'>;

/** The next message of a controller. */
const messageOf = (controller: Channel, ask: () => void) =>
  new Promise(done => {
    controller.onHandleMsgNew((message, data) => done([message, data]), null, 'test');
    ask();
  });

const script =
  (type: number, parameters = {}) =>
  () =>
    lobbyAwardController.onReqLobbyAward(parameters, type);

it.each<[string, Channel, () => void, unknown?]>([
  ['getFirstAwardInfo', newPlayerAwardController, () => newPlayerAwardController.getFirstAwardInfo(() => {})],
  ['getActivePageInfo', monthCardController, () => monthCardController.getActivePageInfo(0)],
  ['getActInfo', shakeActController, () => shakeActController.getActInfo()],
  ['showRivEvivEdavRed', rivEvivEdavController, () => rivEvivEdavController.getReddot()],
  ['updateTreasureBaseInfo', treasureController, () => treasureController.reqBaseInfo()],
  ['isShowBtn', luckyBoxController, () => luckyBoxController.getActivePageShow(), 0],
  ['redPoint1,2,5', mailController, () => mailController.getXiTongMail(), 0],
  ['respSkFeedbackRed', lobbyAwardController, script(7832)],
  ['respSkIsHaveTask', lobbyAwardController, script(7835, { reqIsHaveTask: 1 })],
  ['respSkFetchTaskRedcnt', lobbyAwardController, script(7835, { reqFetchTaskRedcnt: 1 })],
  ['respSkGetCoupon', lobbyAwardController, script(7837)],
  ['respShopAwardInfo', lobbyAwardController, script(7803)],
])('the lobby hears "%s"', async (message, controller, ask, data = expect.anything()) => {
  const heard = await messageOf(controller, ask);
  expect(heard).toEqual([message, message === 'showRivEvivEdavRed' ? undefined : data]);
});

it('opens the treasure hunt', async () => {
  await messageOf(treasureController, () => treasureController.reqBaseInfo());
  expect(treasureData.openAct).toBe(true);
});

it('tells strangers nothing', async () => {
  const { ssid } = UserData;
  UserData.ssid = '0'.repeat(32);
  const reply = await new Promise(done => newPlayerAwardController.getFirstAwardInfo(done));
  UserData.ssid = ssid;
  expect(reply).toEqual({ code: 1, message: '登录信息已失效' });
});
