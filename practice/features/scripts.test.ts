import { beforeAll, expect, it } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { useLoggedInPlayer } from '../gateway/player.fixture';

const test = useLoggedInPlayer();

beforeAll(() => {
  muteConsole('log', 'warn');
  lobbyAwardController.init();
});

const ask = (type: number, parameters: object, gameid?: number) =>
  new Promise<string[]>(done => lobbyAwardController.onReqLobbyAward({ ...parameters }, type, gameid, done));

it.each([
  [7757, { cmdid: 1 }, 'finishLoginConfig'],
  [7757, { cmdid: 2 }, 'respSKLobbyAward'],
  [7760, { reqType: 'getInfo' }, 'respVipInfo'],
  [7766, { reqLogoutStatus: 1 }, 'respLogoutStatus'],
  [7807, { reqType: 'vip' }, 'VipRunHorse'],
  [7815, { cmdid: 1 }, 'respSkHourLoginInfo'],
  [7821, { cmdid: 1 }, 'respIsBuyMysteriousGift'],
  [7833, { cmdid: 1 }, 'respSkNatureBack_getInfo'],
  [7840, { reqXNLayer: 1 }, 'respSkXNLayer'],
])('the client understands the answer to script %i, %j', async (type, parameters, message) => {
  const heard: string[] = [];
  lobbyAwardController.onHandleMsgNew(name => heard.push(name));
  await ask(type, parameters);
  expect(heard).toEqual([message]);
});

it('opens the ticket activity', async () => {
  await ask(7783, { reqTicketActInfo: 1 });
  HallData.setExchangeShowVisivle(true);
  expect(HallData.getTicketActIsOpen()).toBe(true);
});

it('relieves a player three times', async () => {
  const { player } = test;
  player.gold = 0;
  const relieve = () =>
    new Promise<unknown>(done => {
      lobbyAwardController.bankruptcyLimit = false;
      lobbyAwardController.onReqBankruptcy(undefined, done);
    });
  for (const left of [2, 1, 0]) {
    expect(await relieve()).toMatchObject({ flag: 0, info: { lv: 3, award: 7000, awardNext: 8000 } });
    expect(HallData.getBrokenApplyCount()).toBe(left);
  }
  expect(player.gold).toBe(21_000);
  await ask(7757, { cmdid: 1 });
  expect(HallData.getBrokenApplyCount()).toBe(0);
});
