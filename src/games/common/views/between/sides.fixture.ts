import { afterEach, beforeEach, vi } from 'vitest';
import { localStore } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { useHeadlessEngine } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { UIEmit } from '#framework/uibus/uiEmit';
import { fillRooms } from '#gallery/rooms';
import { mahjongSide } from '#games/mahjong/views/between/side';
import { cardSide } from '#games/shuangkou/views/between/side';
import '#lobby/base/requests/lobbyAwardController';
import '#lobby/base/screens/openFeature';
import '#lobby/features/activities/rescue/bankruptController';
import '#lobby/features/rooms/controllers/roomController';
import { RoomData } from '#session/rooms/index';
import type { Side } from '../../model/between/side';

export const GAMES = [
  { name: 'cards', game: 42038, ways: cardSide, isCards: true },
  { name: 'mahjong', game: 42092, ways: mahjongSide, isCards: false },
];

/** A game's own ways, at a table that the test sets, in one of the local servers' rooms. */
export function useSide(game: number, ways: Side) {
  const table = { gold: 0, score: 0, server: 0 };
  const controller = {
    reqCurrencyInfo: vi.fn(),
    sendGetPlayAward: vi.fn(),
    sendReady: vi.fn(),
    follow: vi.fn(),
  };
  const side: Side = {
    ...ways,
    controller,
    gameId: () => game,
    playerGameId: () => game,
    roomId: () => table.server,
    seat: () => ({ sr: String(table.gold) }),
    isPrivate: () => false,
    isHandRunning: () => false,
    score: () => table.score,
    goOn: () => {
      controller.sendReady();
      return true;
    },
  };
  /** What went over the UI bus: the view, the event, its arguments. */
  const told: unknown[][] = [];

  function sitIn(level: number, gold: number): void {
    const [roomid] = RoomData.getRoomItemByVrLv(game, level)!.roomId;
    RoomData.setJoinRoomData({ gameid: game, roomid, appid: roomid, mode: 0, hardware_flag: level });
    Object.assign(table, { gold, server: roomid });
  }

  useHeadlessEngine();
  beforeEach(() => {
    muteConsole();
    for (const request of ['ReqSR', 'ReqProp'] as const)
      vi.spyOn(Hall.roomController, request).mockReturnValue();
    for (const request of Object.values(controller)) request.mockClear();
    vi.spyOn(UIEmit, 'emit').mockImplementation((...call: unknown[]) => void told.push(call));
    told.length = GlobalData.downUpFlag = 0;
    localStore.clear();
    Hall.HallData.clear();
    fillRooms();
    RoomData.setCurGameId(game);
  });
  afterEach(() => void vi.restoreAllMocks());
  return { side, table, controller, told, sitIn };
}
