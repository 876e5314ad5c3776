import { beforeEach, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { pass, useHeadlessEngine } from '#engine/testing';
import { sceneMemory } from '#framework/bundles/sceneMemory';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { openLobby, ui } from '#lobby/base/boxes/screens.fixture';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { RoomManager } from '#session/rooms/index';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { gameEntry } from './gameEntry';
import * as loading from './loadGame';

useHeadlessEngine();

const GIFT = outsideName('gift');

beforeEach(() => {
  muteConsole();
  UserData.numid = 77;
  openLobby({ gift: <node name="gift" /> });
  sceneMemory.preSceneName = 'loading';
  HallData.setLobbyUserAwardInfo({ lastLoginTime: 1, registerTime: 1 });
  lobbyPopUpController.awaitLists();
  lobbyPopUpController.init();
  lobbyPopUpController.startPopUp();
});

/** The game loads for longer than its wait lasts, and a gift is to be offered meanwhile. */
async function enterGame(failure?: Error): Promise<void> {
  const load = new Promise<void>((done, fail) => setTimeout(() => (failure ? fail(failure) : done()), 3000));
  vi.spyOn(loading, 'loadGame').mockReturnValue(load);
  const room = { gameId: 42061, roomId: [1], appId: [1], vrRoomLv: 0 } as unknown as RoomItem;
  gameEntry.loadBundlesEnterGame(room, true);
  await pass(500);
  lobbyPopUpController.addPopLayer(GIFT, true);
  hideWaiting();
  await pass(2000);
  expect(pfbm.isShow(GIFT)).toBe(false);
  await pass(1000);
}

it('no popup opens before he has his seat', async () => {
  vi.spyOn(RoomManager.getInstance(), 'startJoinRoom').mockReturnValue();
  await enterGame();
  await pass(2000);
  expect(pfbm.isShow(GIFT)).toBe(false);
});

it('popups go on when the game could not be loaded', async () => {
  await enterGame(new Error('no route'));
  ui('messageBox1').active = false;
  await pass(2000);
  expect(pfbm.isShow(GIFT)).toBe(true);
});
