import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type Outcome, readInfo } from '#lobby/features/season/treasure/records';
import { dayStart } from '../../../gateway/calendar';
import { DAY, HOUR, ManualClock } from '../../../gateway/clock';
import type { HandEnded } from '../../../gateway/notices';
import type { Player } from '../../../gateway/Player';
import { propsOf } from '../../../gateway/props';
import { ssidOf } from '../../../gateway/ssidOf.fixture';
import { testWorld } from '../../../gateway/world.fixture';
import type { HttpRequest } from '../../../serveHttp';
import { treasure } from '.';
import { RABBIT_CARDS, RABBIT_FRAME } from './awards';
import { huntOf } from './hunt';
import { gradeFor } from './pool';

let clock: ManualClock;
let player: Player;

beforeEach(() => {
  clock = new ManualClock();
  const world = testWorld({ clock });
  treasure.start!(world);
  player = world.players.known('regular', 'regular');
});
afterEach(() => vi.restoreAllMocks());

function ask(route: string, fields: object = {}) {
  const query = new URLSearchParams({ ssid: ssidOf(player), ...fields });
  const page = treasure.pages![route.replace(' ', ' /202211/sktb/')];
  return page(query, player.world, {} as HttpRequest) as { code: number; data: Outcome };
}

const post = (name: string, fields: object) => ask(`POST ${name}`, fields);
const info = () => readInfo(ask('GET info').data);
const everything = () => structuredClone([info(), player.gold, player.diamonds, propsOf(player)]);
const taskOf = (type: string) => info().page2!.task_list.find(task => task.task_type === type)!;

function play(hands: number): void {
  const hand = { player, game: 42038, level: 0, goldWon: -100, ranAway: false } as HandEnded;
  for (let i = 0; i < hands; i++) player.world.notices.handEnded.tell(hand);
}

/** Every roll comes out the same. */
function fixChance(roll: number): void {
  Object.assign(player.world, { random: Object.assign(() => roll, player.world.random) });
}

const actions = [
  ['buybox', 'count', 1],
  ['lottery', 'count', 1],
  ['gettaskaward', 'id', 1],
  ['getaccaward', 'num', 10],
  ['exchange', 'id', 1],
] as const;

it.each(actions)('%s changes nothing for a forged value or a stranger', (name, field, good) => {
  huntOf(player).draws = 10;
  const before = everything();
  for (const forged of [0, -1, 1.5, 'x', '', 1e9, 'Infinity'])
    expect(post(name, { [field]: forged }).code).toBe(1);
  expect(post(name, { [field]: good, ssid: '0'.repeat(32) }).code).toBe(1);
  expect(everything()).toEqual(before);
  expect(post(name, { [field]: good }).code).toBe(0);
});

it.each(actions)('%s is refused after the fourteen days', (name, field, good) => {
  huntOf(player).draws = 10;
  clock.advance(info().etime - clock.now() + 1);
  expect(post(name, { [field]: good })).toEqual({ code: 1, message: '活动已结束' });
});

it('stays open on the evening of the last day that the screen names', () => {
  clock.advance(dayStart(info().etime) + 23 * HOUR - clock.now());
  expect(post('lottery', { count: 1 }).code).toBe(0);
});

it.each([
  ['gettaskaward', { id: 1 }, 70],
  ['getaccaward', { num: 10 }, 80],
  ['exchange', { id: 1 }, 10],
])('%s pays once', (name, fields, tokens) => {
  huntOf(player).draws = 10;
  expect([post(name, fields).code, post(name, fields).code, huntOf(player).tokens]).toEqual([0, 1, tokens]);
});

it('takes free draws before beads, never for ten, and gives new ones at midnight', () => {
  post('buybox', { count: 9 });
  expect(post('lottery', { count: 10 }).code).toBe(1);
  const left = [1, 2, 3, 4].map(() => post('lottery', { count: 1 }).data);
  expect(left.map(({ free_num, bead_num }) => [free_num, bead_num]).join(' ')).toBe('2,9 1,9 0,9 0,8');
  clock.advance(info().page1!.free_countdown - 1);
  expect(info().page1).toMatchObject({ free_num: 0, free_countdown: 1 });
  clock.advance(1);
  expect(info().page1).toMatchObject({ free_num: 3, free_countdown: 0 });
});

it('begins a task again while it has times left, and anew on the next day', () => {
  for (const after of [
    { status: -1, done: 0, left_times: 1 },
    { status: 1, left_times: 0 },
  ]) {
    play(3);
    post('gettaskaward', { id: taskOf('game').id });
    expect(taskOf('game')).toMatchObject(after);
  }
  expect(taskOf('goldwin').done).toBe(0);
  clock.advance(DAY);
  expect(taskOf('game')).toMatchObject({ status: -1, done: 0, left_times: 2 });
});

it('pays for all that was done before the first claim', () => {
  play(8);
  for (let i = 0; i < 4; i++)
    player.world.notices.orderDelivered.tell({ player, goodsId: 0, yuan: 6, paidWith: 'money' });
  const claimsOf = (type: string) => {
    const { tokens } = huntOf(player);
    while (taskOf(type).status === 0) post('gettaskaward', { id: taskOf(type).id });
    return [huntOf(player).tokens - tokens, taskOf(type).status];
  };
  expect([claimsOf('game'), claimsOf('charge')]).toEqual([
    [30, 1],
    [150, 1],
  ]);
});

it('has the odds of its rules', () => {
  const grades = Array.from({ length: 10_000 }, (_, i) => gradeFor((i + 0.5) / 10_000, 0));
  expect(['1', '2', '3', '4'].map(grade => grades.filter(one => one === grade).length)).toEqual([
    5, 495, 2000, 7500,
  ]);
});

it('makes every tenth draw rare under the worst luck', () => {
  fixChance(0.999);
  huntOf(player).beads = 20;
  const awards = [1, 1, 1, 10, 10].flatMap(count => post('lottery', { count }).data.awards);
  expect(awards.map(({ prefix }) => prefix).join('')).toBe('44444444434444444443444');
});

it('gives a dress for ever only once, and then sells it no more', () => {
  fixChance(0.01);
  huntOf(player).beads = 100;
  const awards = Array.from({ length: 10 }, () => post('lottery', { count: 10 }).data.awards).flat();
  const dresses = awards.filter(({ type }) => type === 'dprop').map(({ id }) => id);
  expect(dresses.sort()).toEqual([RABBIT_FRAME, RABBIT_CARDS]);
  expect([1, 2].map(id => post('exchange', { id }).code)).toEqual([1, 1]);
});
