import { beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { useHeadlessEngine } from '#engine/testing';
import { gotoEnterRoomList, sceneMemory } from '#framework/bundles/sceneMemory';
import { textIn } from '#lobby/base/boxes/screens.fixture';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { answers, asked, isSeen, node, show, usePanels } from '../panels.fixture';
import type { BottomPanelView } from './bottomPanelView';

useHeadlessEngine();
usePanels();

const GAME = 42038;
const room = (
  vrRoomLv: number,
  minscore: number,
  maxscore: number,
  qsMinScore: number,
  qsMaxScore: number,
) => ({
  vrRoomLv,
  minscore,
  maxscore,
  qsMinScore,
  qsMaxScore,

  roomId: [vrRoomLv + 1],
  appId: [1],
  name: `room ${vrRoomLv}`,
  base: 10 * (vrRoomLv + 1),
  roommode: 0,
  player: 100,
});
const rooms = [room(0, 1000, 9000, 1000, 8000), room(1, 30_000, -1, 20_000, 60_000)];

let jump: MockInstance<typeof lobbyToolUtil.jumpOtherLayer>;

beforeEach(() => {
  sceneMemory.alreadyEnterRommListName = {};
  RoomData.setRoomInfo({ info: { [GAME]: { gameid: GAME, name: 'Fenka双扣', data: rooms } } });
  vi.spyOn(HallData, 'getHasLoaclGame').mockReturnValue(true);
  jump = vi.spyOn(lobbyToolUtil, 'jumpOtherLayer').mockReturnValue(true);
});

describe('the quick start', () => {
  const TOO_RICH = '您太富有了，请选择其他房间！';

  it.each([
    ['too little for every room', 500, [], undefined, [['enterRoomMinscore', undefined, undefined]]],
    ['advised a room that takes more', 25_000, [], undefined, [['enterRoomMinscore', 1, 30_000]]],
    ['too much for every room', 70_000, [], TOO_RICH, []],
    ['as much as the chosen room refuses', 9000, [GAME, 0], TOO_RICH, []],
    ['between two rooms', 15_000, [], '未找到合适的房间！', []],
    ['a level that the game lacks', 5000, [GAME, 7], '未找到合适的房间！', []],
  ])('with %s', async (_, gold, choice, message, sent) => {
    UserData.sr = gold;
    const panel = await show<BottomPanelView>('bottom');
    panel.onListens('quickStartGame', ...choice);
    await vi.advanceTimersByTimeAsync(50);
    expect([textIn('messageBox1'), asked.lobby]).toEqual([message, sent]);
  });

  it('joins at once when the game is ready, and else when the game has become so', async () => {
    UserData.sr = 5000;
    const panel = await show<BottomPanelView>('bottom');
    panel.onQuickStartGameBtn();
    expect([asked.lobby, jump.mock.calls[0][0].gameid]).toEqual([[], GAME]);
    jump.mock.calls[0][0].callAfterSuccess?.();
    gotoEnterRoomList(GAME);
    panel.quickStartGame(0);
    expect(jump).toHaveBeenCalledTimes(1);
    const join = ['checkJoinRoom', expect.objectContaining({ vrRoomLv: 0, gameId: GAME }), true];
    expect(asked.lobby).toEqual([join, join]);
  });

  it('says where it leads, also when no room suits', async () => {
    const panel = await show<BottomPanelView>('bottom');
    UserData.sr = 25_000;
    panel.onListens('onUpdateSR');
    expect(panel.quickStartGameLabel.text).toBe('Fenka双扣 底分:20');
    UserData.sr = 1;
    panel.onListens('onUpdateSR');
    expect(panel.quickStartGameLabel.text).toBe('Fenka双扣 底分:10');
    RoomData.setRoomInfo({});
    panel.onListens('updateQuickStartTxt');
    expect(panel.quickStartGameLabel.text).toBe('Fenka双扣');
  });
});

it.each([
  ['another season', { season: 2, status: 1, reddot: 1 }, [false, false, false]],
  ['a season that runs', { season: 3, status: 1, reddot: 1 }, [true, true, false]],
])('shows the battle pass of %s', async (_, state, before) => {
  answers.web['202209/skksl/reddot'] = state;
  const panel = await show<BottomPanelView>('bottom');
  const seen = () => ['kouShenActNode', 'kouShenActNewNode', 'kouShenActRedNode'].map(isSeen);
  expect(seen()).toEqual(before);
  panel.onEntryBtn(null, 'kouShenActNode');
  panel.onListens('showRivEvivEdavRed');
  expect(seen()).toEqual([before[0], false, before[0]]);
});

it.each([
  ['bottom', false],
  ['bottomOfCollection', true],
] as const)('on "%s" the marks of the battle pass call for attention: %s', async (name, moves) => {
  answers.web['202209/skksl/reddot'] = { season: 3, status: 1, reddot: 1 };
  const panel = await show<BottomPanelView>(name);
  const mark = async (mark: string) => {
    const { y } = node(mark);
    await vi.advanceTimersByTimeAsync(500);
    return [isSeen(mark), node(mark).y !== y];
  };
  expect(await mark('kouShenActNewNode')).toEqual([true, moves]);
  panel.onEntryBtn(null, 'kouShenActNode');
  panel.onListens('showRivEvivEdavRed');
  expect(await mark('kouShenActRedNode')).toEqual([true, moves]);
});
