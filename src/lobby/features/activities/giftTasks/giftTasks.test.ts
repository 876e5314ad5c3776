import { beforeEach, expect, it, vi } from 'vitest';
import { setGameListConfig } from '#lobby/base/data/gameList';
import { tellArrival } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { isOpen, play, press, textsIn, ui, useLobby } from '#lobby/lobby.fixture';
import { RoomData } from '#session/rooms/roomData';
import { UserData } from '#session/userData';
import attractTask from './AttractTaskScreen';
import { AttractTask } from './attractTask';
import { readPeriod } from './period';
import { teaserOf } from './taskFaces';

const SCREEN = 'attractTask';
const lobby = useLobby({ attractTask });
beforeEach(() => setGameListConfig([{ gameid: 42038 }, { gameid: 42092 }]));

const titles = () => textsIn(SCREEN).flatMap(text => /#3A2414>(.*)</.exec(text)?.[1] ?? []);
const taskWith = (fields: object) => readPeriod({ tasklist: [{ cycle: 1, ...fields }] }).tasklist[0];

it('lists what can be done here, and moves a claimed task to the end', async () => {
  const others = [
    '双扣金币场完成5局',
    'Fenka双扣普通房及以上完成3局',
    '麻将金币场获胜3局',
    '商城任意购买1次',
  ];
  openFeature(SCREEN);
  await play();
  expect(titles()).toEqual(['完成以下任意4项任务', '登录游戏', ...others]);
  await press(SCREEN, 'claim');
  expect(titles()).toEqual(['完成以下任意4项任务', ...others, '登录游戏']);
  expect([lobby.awards, Number(UserData.sr)]).toEqual([[{ gold: 1000 }], lobby.player.gold]);
});

it('has a grand prize that can be won where the store has no mahjong', async () => {
  setGameListConfig([{ gameid: 42038 }]);
  openFeature(SCREEN);
  await play();
  const [wanted] = textsIn(SCREEN).flatMap(text => />\d+\/(\d+)</.exec(text)?.[1] ?? []);
  expect(titles().slice(1)).toHaveLength(Number(wanted));
});

it('has the task that he has done by buying something as soon as the goods are there', async () => {
  openFeature(SCREEN);
  await play();
  const awards = () => textsIn(SCREEN).filter(text => text === '领取').length;
  const before = awards();
  lobby.world.notices.orderDelivered.tell({ player: lobby.player, goodsId: 1, yuan: 6, paidWith: 'money' });
  tellArrival();
  await play();
  expect(awards()).toBe(before + 1);
});

it('tells of the grand prize in a bubble, and leads to the game of a task', async () => {
  const jump = vi.spyOn(lobbyToolUtil, 'jumpOtherLayer').mockReturnValue(true);
  openFeature(SCREEN);
  await play();
  await press(SCREEN, '本期大奖');
  expect(textsIn(SCREEN)).toContain('打开后获得本期大奖 小财神(永久)、翻倍卡(x5)');
  await press(SCREEN, 'awardLayout');
  await press(SCREEN, 'go');
  expect([jump.mock.calls, isOpen(SCREEN)]).toEqual([[[{ gameid: 42038 }]], false]);
});

it('names the room that the game is to open, if the task wants a certain one', async () => {
  vi.spyOn(lobbyToolUtil, 'jumpOtherLayer').mockReturnValue(true);
  for (const [room, wanted] of [
    [{ gameid: 42038 }, {}],
    [
      { gameid: 42038, VSLVL: 0 },
      { gameid: 42038, vslvl: 0 },
    ],
  ]) {
    openFeature(SCREEN);
    await play();
    ui(SCREEN)
      .getComponent(AttractTask)!
      .onBtnGo(null, taskWith({ type: 2500, type2: JSON.stringify(room) }));
    expect(RoomData.getEnterGameRoom()).toEqual(wanted);
  }
  RoomData.clearEnterGameRoom();
});

it.each([
  ['[{"gameid":42211,"VSLVL":3}]', { gameid: 42210, vslvl: 3 }],
  ['{"gameid":42038}', { gameid: 42038, vslvl: -1 }],
  ['no JSON', { gameid: 0, vslvl: -1 }],
])('finds the room in %s', (type2, room) => expect(taskWith({ type2 }).type2).toEqual(room));

it.each([
  [{ proptime: '30,120188' }, '小财神 30天'],
  [{ proptime: '1095,120188' }, '小财神 永久'],
  [{ gold: '20000', prop: '2,120267' }, '金币 2万'],
  [{ gold: '20000', proptime: '3,120199' }, undefined],
  [{ prop: '2,999' }, '道具 x2'],
])('names the award of %j', (told, named) => {
  const teaser = teaserOf(
    taskWith({ awards: Object.entries(told).map(([type, params]) => ({ type, params })) }),
  );
  expect(teaser && `${teaser.name} ${teaser.count}`).toBe(named);
});
