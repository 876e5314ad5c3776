import { expect, it, vi } from 'vitest';
import { component, Node } from '#engine';
import { canvas, useHeadlessEngine } from '#engine/testing';
import { gotoEnterRoomList } from '#framework/bundles/sceneMemory';
import { lobbyRoomController } from '#lobby/features/rooms/controllers/lobbyRoomController';
import { RoomGate } from '#lobby/features/rooms/list/roomGate';
import { RoomData, RoomManager } from '#session/rooms/index';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import type { BottomPanelView } from './shell/panels/bottom/bottomPanelView';
import { asked, show, usePanels } from './shell/panels/panels.fixture';

useHeadlessEngine();
usePanels();

const GAME = 42038;
const ENDS = [0, 600, 8000, 1_500_000];
const purses = ENDS.flatMap(end => [end - 1, end, end + 1]).slice(1);

/** From each limit up to every higher one, and without an upper end. */
const rooms = ENDS.flatMap((minscore, i) =>
  [-1, ...ENDS.slice(i + 1)].map(maxscore => [minscore, maxscore]),
).map(
  ([minscore, maxscore], i): RoomItem => ({
    name: `${minscore} to ${maxscore}`,
    gameId: GAME,
    vrRoomLv: i,
    roomId: [100 + i],
    appId: [100 + i],
    roommode: 4,
    player: 999,
    minscore,
    maxscore,
    // Nobody is advised another room.
    qsMinScore: 1e9,
    qsMaxScore: -1,
  }),
);

@component('Gate')
class Gate extends RoomGate {}

/** What a player can do to get into a room. */
const ways: Record<string, () => Promise<(room: RoomItem) => unknown>> = {
  async 'the quick start'() {
    const panel = await show<BottomPanelView>('bottom');
    return ({ vrRoomLv }) => panel.quickStartGame(GAME, vrRoomLv);
  },
  async "the room's tile"() {
    const tile = new Node('tile');
    canvas().addChild(tile);
    const gate = tile.addComponent(Gate);
    return roomData => Object.assign(gate, { roomData }).onEnterGameBtn();
  },
  async 'the second attempt of a join'() {
    return ({ vrRoomLv, roomId }) => {
      RoomData.setJoinRoomData({
        gameid: GAME,
        mode: 4,
        roomid: roomId[0],
        appid: 0,
        hardware_flag: vrRoomLv,
      });
      lobbyRoomController.chcekGoldInLobbyScene();
    };
  },
};

it.each(Object.entries(ways))(
  '%s seats every purse that the room takes, and no other',
  async (_, prepare) => {
    RoomData.setRoomInfo({ info: { [GAME]: { gameid: GAME, name: '双扣', data: rooms } } });
    const joined = vi.spyOn(RoomManager.getInstance(), 'startJoinRoom').mockReturnValue();
    gotoEnterRoomList(GAME);
    const enter = await prepare();
    const wrong: string[] = [];
    for (const room of rooms)
      for (const gold of purses) {
        const takes = gold >= room.minscore && (room.maxscore < 0 || gold < room.maxscore);
        UserData.sr = gold;
        asked.lobby = [];
        joined.mockClear();
        enter(room);
        const seats = joined.mock.calls.length > 0 || [asked.lobby].flat(2).includes('checkJoinRoom');
        if (seats !== takes) wrong.push(`${gold} in ${room.name}: ${seats}`);
      }
    expect(wrong).toEqual([]);
  },
);
