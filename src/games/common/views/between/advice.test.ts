import { beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { component, Prefab } from '#engine';
import { canvas, enterScene, pass } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { cardSide } from '#games/shuangkou/views/between/side';
import type { RoomItem } from '#session/rooms/roomTable';
import { checkUpTips } from '../../model/between/advice';
import { handCounts, storeCounts } from '../../model/between/handCounts';
import { currentRoom, roomsOf, suitableRoom } from '../../model/between/rooms';
import { Advice } from './AdviceWindow';
import { DownUpLayer } from './DownUpLayer';
import { GAMES, useSide } from './sides.fixture';

const DAY = 86_400_000;

describe.each(GAMES)('the room advice at $name', ({ name, game, ways, isCards }) => {
  const { side, controller, told, sitIn } = useSide(game, ways);
  let layer: Layer;
  let joins: MockInstance;

  @component(`TestedAdvice_${name}`)
  class Layer extends DownUpLayer {
    protected get side() {
      return side;
    }
  }

  const hear = (event: string, times = 1) => Array.from({ length: times }, () => layer.onListens(event));
  const isAdvised = () => layer.upTipsNode.node.active;
  const joinedLevels = () => joins.mock.calls.map(call => call[5]);

  beforeEach(() => {
    enterScene('test');
    const node = new Prefab('node', { component: Layer }, [Advice()]).build();
    canvas().addChild(node);
    layer = node.getComponent(Layer)!;
    joins = vi.spyOn(Hall.roomController, 'joinChangeRoom').mockReturnValue();
  });

  it.each([
    [0, { gameNum: 9, unSelectNum: 9 }, 1e9, undefined],
    [0, { gameNum: 10, unSelectNum: 5 }, 0, 0],
    [1, { gameNum: 9, unSelectNum: 4 }, 1e9, undefined],
    [2, {}, 150_000, 150_000],
    [3, { unSelectNum: 5 }, 550_000, isCards ? 500_000 : undefined],
    [4, { unSelectNum: 2 }, 2_500_000, 1_000_000],
    [4, { unSelectNum: 2, lastScoreLimit: 2_000_000 }, 3_200_000, isCards ? 3_000_000 : undefined],
    [5, {}, 1e9, undefined],
  ])('at level %d with %j and %d gold is due by %s', (level, counts, gold, limit) => {
    expect(checkUpTips(side.advice[level], counts, gold)).toBe(limit);
  });

  it('counts the hands anew each day, also a week later, and keeps the rest', () => {
    vi.setSystemTime(new Date(2026, 4, 4));
    sitIn(1, 20_000);
    hear('onWinLost', 3);
    storeCounts(side, { lastScoreLimit: 7 });
    vi.setSystemTime(Date.now() + 7 * DAY);
    hear('onWinLost');
    expect(handCounts(side)).toMatchObject({ gameNum: 1, unSelectNum: 4, lastScoreLimit: 7 });
  });

  it('holds back after a no, and moves him once for a double yes', async () => {
    sitIn(1, isCards ? 20_000 : 600_000);
    for (const answer of ['onBtnCloseTipsCB', 'onBtnGoCB'] as const) {
      hear('onWinLost', 4);
      hear('checkContinueGame');
      expect(isAdvised()).toBe(false);
      hear('onWinLost');
      hear('checkContinueGame');
      expect(isAdvised()).toBe(true);
      layer[answer]();
      layer[answer]();
    }
    hear('onBtnUpRoom');
    await pass(2000);
    expect([joinedLevels(), GlobalData.downUpFlag, controller.sendReady.mock.calls.length]).toEqual([
      [2],
      1,
      2,
    ]);
    expect(told).not.toContainEqual(['resultActivity', 'onWinLost']);
  });

  it('lets him stay with the maximum, moves him with more, and forgets a move that leads nowhere', async () => {
    const most = 2_000_000;
    sitIn(1, most);
    hear('checkContinueGame');
    sitIn(1, most + 1);
    hear('checkContinueGame', 2);
    await pass(16_000);
    expect([joinedLevels(), GlobalData.downUpFlag, controller.sendReady.mock.calls.length]).toEqual([
      [isCards ? 5 : 2],
      0,
      1,
    ]);
  });

  it('has a player who has lost his seat go on in the same room, though a dearer one would take him, too', async () => {
    vi.spyOn(side, 'goOn').mockReturnValue(false);
    sitIn(0, isCards ? 5000 : 20_000);
    hear('checkContinueGame');
    await pass(16_000);
    expect(joinedLevels()).toEqual([0]);
  });

  it('never moves him down', async () => {
    sitIn(1, 3000);
    hear('checkContinueGame');
    await pass(1000);
    expect([told, joinedLevels()]).toEqual([[['resultActivity', 'onPopContinueBtn']], []]);
  });

  it('offers gold to a player who has missed the start and can afford no room', async () => {
    vi.spyOn(side, 'hasMissedStart').mockReturnValue(true);
    sitIn(1, 100);
    hear('checkContinueGame');
    await pass(1000);
    expect([told, joinedLevels()]).toEqual([[['resultActivity', 'onPopContinueBtn']], []]);
  });

  it('greets in the higher room a player who has missed the start, too', async () => {
    vi.spyOn(side, 'hasMissedStart').mockReturnValue(true);
    sitIn(0, 2_500_000);
    hear('checkContinueGame');
    expect(GlobalData.downUpFlag).toBe(1);
  });

  it.each(['in a replay', 'after the scene'])('relays nothing %s', async when => {
    sitIn(1, 3000);
    if (when === 'in a replay') GlobalData.setFupanData([1], null, 0);
    hear('onWinLost');
    layer.onListens('checkEndGame', -1);
    if (when === 'after the scene') enterScene('hall');
    await pass(3000);
    GlobalData.clearFupanData();
    expect(told.filter(([view]) => view === 'resultActivity')).toEqual([]);
  });
});

describe('in the room of the online match', () => {
  const { side, sitIn } = useSide(42059, cardSide);

  it('a player is neither advised to leave nor moved out when he goes on after a relief', () => {
    sitIn(0, 20_000);
    const here = currentRoom(side)!;
    const due = checkUpTips(side.advice[here.upDownLv ?? -1], { gameNum: 10, unSelectNum: 10 }, 20_000);
    const next = suitableRoom(roomsOf(side), here, 3400);
    expect([here.name, due, next?.name]).toEqual(['线上赛房', undefined, '线上赛房']);
  });
});

it.each([
  ['another level before its own', 500, undefined, 'low'],
  ['its own level first after a missed start', 500, 7, 'here'],
  ['its own level where no other fits', 950, undefined, 'here'],
  ['no room without a minimum, and none of another group', 50, undefined, undefined],
])('a move chooses %s', (_, gold, server, name) => {
  const room = (name: string, upDownLv: number, minscore: number, maxscore: number, group = 1) =>
    ({ name, upDownLv, minscore, maxscore, group, roomId: [7] }) as unknown as RoomItem;
  const here = room('here', 2, 400, 1000);
  const rooms = [room('free', 0, 0, -1), room('low', 1, 100, 900), here, room('foreign', 3, 10, -1, 2)];
  expect(suitableRoom(rooms, here, gold, server)?.name).toBe(name);
});
