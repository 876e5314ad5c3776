import { expect, it } from 'vitest';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { allProps } from '#lobby/base/props/catalogue/findProp';
import { GIFT_SCRIPT } from '#lobby/features/activities/giftTasks/wire';
import type { Signed } from '#lobby/features/activities/signIn/dailySignInData';
import { vipOf } from '../../gateway/charges';
import { DAY, HOUR } from '../../gateway/clock';
import { propsOf } from '../../gateway/props';
import { objection } from '../../gateway/rooms/limits';
import { roomTable } from '../../gateway/rooms/roomTable';
import { type Servers, serversWith } from './servers.fixture';

it('signs a whole month, draws on day 28, and begins anew but for the cards', () => {
  const { ask, clock, player } = serversWith('anna', new Date(2025, 1, 2, 9));
  ask('POST /api/709');
  ask('POST /api/709');
  expect(ask('GET /api/707')).toMatchObject({ data: { monthDays: 28, canReSignDays: 1, cardNum: 2 } });
  const { diamonds } = player;
  ask('POST /api/710', { type: 2 });
  expect(ask('POST /api/710', { type: 2 })).toMatchObject({ message: '没有可以补签的日期' });
  for (let date = 2; date < 28; date++, clock.advance(DAY)) ask('POST /api/710', { type: 1 });
  expect(player.diamonds - diamonds).toBe(2 + 4 + 6);

  vipOf(player).growth = 0;
  expect(ask('POST /api/710', { type: 1 })).toMatchObject({ data: { award: { type: 'sdiamond' }, vip: [] } });
  const prizename = `${player.diamonds - diamonds - 12}钻石`;
  expect(ask('GET /api/708')).toMatchObject({ data: { list: [{ nickname: player.nickname, prizename }] } });

  clock.advance(DAY);
  const march = { monthDays: 31, signDays: 0, todayIsSign: 0, canReSignDays: 0, cardNum: 1, buyCardNum: 2 };
  expect(ask('GET /api/707')).toMatchObject({ data: march });
});

it('sells five cards in thirty days', () => {
  const { ask, clock, player } = serversWith('anna');
  player.gold = 18_000;
  for (let i = 0; i < 6; i++) ask('POST /api/709');
  expect(player.gold).toBe(3000);
  clock.advance(30 * DAY);
  expect(ask('POST /api/709')).toMatchObject({ data: { leftGoldNum: 0, newCardNum: 6, newBuyCardNum: 1 } });
  expect(ask('POST /api/709')).toMatchObject({ message: '金币不足' });
});

it('draws by the odds that the rules tell', () => {
  const { ask, clock } = serversWith('anna', new Date(2025, 0, 1, 9));
  const drawn: number[] = [];
  for (; drawn.length < 100; clock.advance(DAY)) {
    const { award } = (ask('POST /api/710', { type: 1 }) as { data: Signed }).data;
    if (award?.type === 'sdiamond') drawn.push(award.count);
  }
  // Of a hundred months 40 bring the least, and 2 bring a hundred or more.
  expect(Math.abs(drawn.filter(count => count === 10).length - 40)).toBeLessThan(13);
  expect(drawn.filter(count => count >= 100).length).toBeLessThan(8);
});

it('tells why an hourly award is not paid', () => {
  const { script, clock } = serversWith('anna');
  expect(script(7815, { cmdid: 2, tag: 2 })).toEqual({ tag: 2, state: -1, award: 3000 });
  clock.advance(3 * HOUR);
  expect(script(7815, { cmdid: 2, tag: 1 })).toEqual({ tag: 1, state: 2, award: 2000 });
  expect(script(7815, { cmdid: 1 })).toMatchObject([{ state: 2 }, { state: 0 }]);
});

it('offers the lucky sign once a day, never to the broke, and not in a lobby without popups', () => {
  const { script, world } = serversWith('anna');
  expect(script(7757, { cmdid: 1 })).toMatchObject({ isHaveLoginAward: 0, nBAward: 3000, nNextAward: 5000 });
  world.options.popups = false;
  expect(script(7757, { cmdid: 1 })).toMatchObject({ isHaveLoginAward: 1 });
  const broke = serversWith('broke');
  expect(broke.script(7757, { cmdid: 1 })).toMatchObject({ isHaveLoginAward: -1 });
  expect(broke.script(7757, { cmdid: 2 })).toMatchObject({ award: 0 });
});

it('counts for a task only the hands of its game that were played to their end', () => {
  const { ask, play } = serversWith('anna');
  play(3, { ranAway: true });
  play(1, { won: false });
  play(1, { game: 42092 });
  const task = [2, 0, 1, 0, 0].map(progress => ({ progress }));
  expect(ask('GET /skdailytask/gettasklist', { red: 0 })).toMatchObject({ data: { task } });
});

it('closes every tier with the first claim, and the feedback week after seven days', () => {
  const { ask, pay, clock } = serversWith('anna');
  pay(68);
  ask('GET /y22/q2/fb/acb/ra', { awardid: 30 });
  expect(ask('GET /y22/q2/fb/acb/ra', { awardid: 68 })).toMatchObject({ code: 1 });
  const awardList = { 6: { status: 3 }, 30: { status: 2 }, 328: { status: 3 } };
  expect(ask('GET /y22/q2/fb/acb/ls')).toMatchObject({ data: { chargeTotal: 68, awardList } });
  clock.advance(6 * DAY);
  expect(ask('GET /y22/q2/fb/red')).toMatchObject({ data: [{ red: 2 }, { red: 0 }, { red: 0 }] });
  clock.advance(DAY);
  expect(ask('GET /y22/q2/fb/red')).toMatchObject({ data: [] });
  expect(serversWith('new').ask('GET /y22/q2/fb/red')).toMatchObject({ data: [] });
});

it('counts every variant for a task of 双扣, and no other game', () => {
  const { ask, play } = serversWith('anna');
  const progress = () =>
    (ask('GET /skdailytask/gettasklist') as { data: { task: { progress: number }[] } }).data.task[1].progress;
  play(1, { game: GameIDList.TPMJ });
  expect(progress()).toBe(0);
  play(1, { game: GameIDList.DVSK });
  play(1, { game: GameIDList.VQSK });
  expect(progress()).toBe(2);
});

it('lets a player win the grand prize in the rooms that take the gold with which he begins', () => {
  const { pay, play, player, script } = serversWith('anna');
  const goldRooms = roomTable.flatMap(({ rooms }) => rooms).filter(({ entry: [least] }) => least);
  for (const room of goldRooms.filter(room => !objection(room, player)))
    play(5, { game: room.game, room, level: room.level });
  pay(6);
  expect(script(GIFT_SCRIPT, { reqFetchTaskRedcnt: 1 })).toEqual({ flag: 0, info: 6 });
});

const signForAMonth = ({ ask, clock }: Servers) => {
  for (let date = 1; date <= 31; date++, clock.advance(DAY)) ask('POST /api/710', { type: 1 });
};

const doGiftTasks = ({ play, script }: Servers) => {
  play(5, { level: 1 });
  for (let taskid = 1; taskid <= 3; taskid++)
    script(GIFT_SCRIPT, { reqReceiveTaskAwardeFromTaskId: 1, taskid });
};

it.each([
  ['每日签到', signForAMonth],
  ['顶级大礼', doGiftTasks],
])('gives in %s what the shop says is had only there', (activity, takePart) => {
  const servers = serversWith('anna', new Date(2025, 6, 1, 9));
  takePart(servers);
  const had = Object.keys(propsOf(servers.player).dresses).map(Number);
  const promised = allProps().filter(({ from }) => from === activity);
  expect(had).toEqual(expect.arrayContaining(promised.map(({ id }) => id)));
});
