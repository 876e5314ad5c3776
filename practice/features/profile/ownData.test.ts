import { beforeEach, expect, it, vi } from 'vitest';
import type { ControllerChannel } from '#framework/events/controllerChannel';
import { signUrl } from '#framework/util/signedQuery';
import { lobbyHeadController } from '#lobby/base/identity/lobbyHeadController';
import { locationController } from '#lobby/base/identity/locationController';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { userInfoController } from '#lobby/base/identity/userInfoController';
import { lobbyPropController } from '#lobby/base/props/lobbyPropController';
import { UserData } from '#session/userData';
import { useLoggedInPlayer } from '../../gateway/player.fixture';
import { ssidOf } from '../../gateway/ssidOf.fixture';

const test = useLoggedInPlayer();

beforeEach(() => {
  for (const controller of [
    lobbyPropController,
    lobbyHeadController,
    playerGameDataController,
    locationController,
    userInfoController,
  ])
    controller.init();
});

/** The data of the next such message, which the request brings about. */
const after = (request: () => void, controller: Pick<ControllerChannel, 'onHandleMsgNew'>, message: string) =>
  new Promise<unknown>(resolve => {
    controller.onHandleMsgNew((type, data) => type === message && resolve(data));
    request();
  });

it('gives the player his props, and lets him wear and use them', async () => {
  const worn = (request: () => void) => after(request, lobbyPropController, 'DressPropInfo');
  await worn(() => lobbyPropController.reqNewProp());
  expect(UserData).toMatchObject({ propInfo: { 120350: { count: 3 } }, yb: 388, charm: 26 });
  expect(await worn(() => lobbyPropController.reqDress(1, 120182))).toMatchObject({
    31: { props_id: 120182 },
  });
  expect(await worn(() => lobbyPropController.reqDress(1, 120182, 0))).toMatchObject({
    31: { props_id: 10 },
  });
  await worn(() => lobbyPropController.reqNewUseProps(120350, 120350));
  expect(UserData.getPropInfo(120350)).toEqual({ count: 2 });
  const use = () => lobbyPropController.reqNewUseProps(120346, 120346, 9);
  expect(await after(use, lobbyPropController, 'UserPropInfoMsg')).toMatchObject({ askid: 120346 });
});

it('knows his gold and his head', async () => {
  const data = () => playerGameDataController.reqNewGameInfo();
  await after(data, playerGameDataController, 'UserGameInfo');
  expect(UserData).toMatchObject({ sr: '286500', jy: 0, winCount: 0 });
  const { areaid, numid } = UserData;
  const head = vi.fn();
  const change = () =>
    lobbyHeadController.reqChangePlayerHead(areaid, numid, 7, '', () => {
      head();
      lobbyHeadController.reqGetPlayerHeadInfo(areaid, numid);
    });
  expect(await after(change, lobbyHeadController, 'updateLobbyHeadInfo')).toBe(true);
  expect([head.mock.calls.length, UserData.headid]).toEqual([1, 7]);
});

it('takes no name from a request without one', async () => {
  const { gateway, player } = test;
  const { nickname } = player;
  const body = new URLSearchParams(signUrl({ ssid: ssidOf(player) }, 1, 'param'));
  const page = await fetch(`${gateway.urls.web}/user/updatenickname`, { method: 'POST', body });
  expect([(await page.json()).code, player.nickname]).toEqual([1, nickname]);
});

it('knows where he is, and renames him: the first time for free, then for a card', async () => {
  const locate = () => locationController.reqLocationByIP();
  expect(await after(locate, locationController, 'locationInfo')).toBe('浙江 杭州');
  const isFirst = () =>
    after(() => userInfoController.reqIsFirstChangeName(), userInfoController, 'isfirstChangeName');
  const rename = (name: string, message = 'changeName', game?: number) =>
    after(() => userInfoController.reqChangeName(name, game), userInfoController, message);
  // The host's name for him is no change of his.
  expect(await rename('微信玩家', 'changeName', 0)).toBe('微信玩家');
  expect(await isFirst()).toEqual({ first: 1 });
  expect(await rename('明', 'errMsg')).toMatch('2-5个中文');
  // The same once more costs no card.
  for (const name of ['西湖阿明', '西湖阿明', 'abcd1']) expect(await rename(name)).toBe(name);
  expect(await isFirst()).toEqual({ first: 0 });
  expect(await rename('西湖阿红', 'errMsg')).toBe('改名卡不足');
  // His own choice stays.
  await rename('微信玩家', 'errMsg', 0);
  expect([UserData.nickname, test.player.nickname]).toEqual(['abcd1', 'abcd1']);
});
