import { beforeEach, expect, it } from 'vitest';
import { type PassPage, passes } from '#lobby/features/season/pass/records';
import { DAY, ManualClock } from '../../../gateway/clock';
import { goodsWithId } from '../../../gateway/goods/sell';
import type { HandEnded } from '../../../gateway/notices';
import type { Player } from '../../../gateway/Player';
import { ssidOf } from '../../../gateway/ssidOf.fixture';
import { testWorld } from '../../../gateway/world.fixture';
import { battlePass } from '.';

const MONDAY = new Date(2026, 5, 1).getTime() / 1000;

let clock: ManualClock;
let player: Player;

beforeEach(() => {
  clock = new ManualClock(MONDAY);
  const world = testWorld({ clock });
  battlePass.start?.(world);
  player = world.players.known('a', 'a');
});

function ask<T = unknown>(name: string, fields: Record<string, string> = {}) {
  const query = new URLSearchParams({ ssid: `{${ssidOf(player)}}`, ...fields });
  const page = battlePass.pages![`GET /202209/skksl/${name}`];
  return page(query, player.world, undefined as never) as { code: number; data: T };
}

const page = () => ask<PassPage>('index').data;
const purse = () => [player.gold, player.diamonds];
const weekly = (type: string) => Object.values(page().tasks_week).find(task => task?.type === type);

function play(count: number, facts: Partial<HandEnded> = {}): void {
  const hand = {
    player,
    game: 42038,
    level: 1,
    won: false,
    bombs: {},
    ranAway: false,
    ...facts,
  } as HandEnded;
  for (let i = 0; i < count; i++) player.world.notices.handEnded.tell(hand);
}

it.each<[string, Record<string, string>]>([
  ...['0', '-40', '60', '0.5', 'x', '400', '4000'].map((cost): [string, { cost: string }] => [
    'buylevel',
    { cost },
  ]),
  // 1 is claimed, 2 needs a pass, 25 lies at level 13.
  ...['0', '-11', '11.5', 'null', '1', '2', '25'].map((awardid): [string, { awardid: string }] => [
    'rev',
    { awardid },
  ]),
  ['sign', { ssid: '{00}' }],
])('refuses %s with %j and changes nothing', (name, fields) => {
  const before = [page(), purse()];
  expect(ask(name, fields).code).toBe(1);
  expect([page(), purse()]).toEqual(before);
});

it('pays each award once, summed by kind', () => {
  expect(ask('rev', { awardid: '11' }).data).toEqual([{ propid: 999, num: 2000 }]);
  expect(ask('rev', { awardid: '11' }).code).toBe(1);
  expect(ask('rev', { t: 'onekey' }).data).toEqual([
    { propid: 120350, num: 1 },
    { propid: 998, num: 19 },
    { propid: 999, num: 7000 },
  ]);
  expect(ask('rev', { t: 'onekey' })).toMatchObject({ code: 0, data: [] });
  expect(purse()).toEqual([295_500, 407]);
});

it('sells the dearer pass after the other, never the other way round, and no level past 50', () => {
  const [normal, premium] = [passes.normal, passes.premium].map(({ id }) => goodsWithId(id)!);
  const refusals = () => [normal, premium].map(goods => !!goods.refusal?.(player, {}));
  normal.bought?.(player, {});
  expect([refusals(), page().awards[1]?.premium?.status]).toEqual([[true, false], 1]);
  player.diamonds = 9000;
  expect([39, 30].map(levels => ask('buylevel', { cost: String(40 * levels) }).code)).toEqual([1, 0]);
  premium.bought?.(player, {});
  expect([refusals(), page().user_lv, player.diamonds]).toEqual([[true, true], 50, 7800 + 12 * 40]);
});

it.each([0, 25, 38])('sells the dearer pass with twenty levels or their worth, after %i others', others => {
  const premium = goodsWithId(passes.premium.id)!;
  player.diamonds = 9000;
  ask('buylevel', { cost: String(40 * others) });
  const worth = () => 40 * page().user_lv + player.diamonds;
  const before = worth();
  premium.bought?.(player, {});
  expect(worth() - before).toBe(40 * passes.premium.levels);
});

it('pays what a sign-in has offered for a pass that is bought on the same day, once', () => {
  const [normal, premium] = [passes.normal, passes.premium].map(({ id }) => goodsWithId(id)!);
  const exp = () => 1000 * page().user_lv + page().exp_culv_volume;
  const before = exp();
  ask('sign');
  normal.bought?.(player, {});
  expect(exp() - before).toBe(300 + 600);
  premium.bought?.(player, {});
  expect(exp() - before).toBe(900 + 20_000);
});

it('credits tasks up to their limits, and challenges beside the week', () => {
  play(13, { won: true, game: 42092 });
  play(3, { ranAway: true });
  play(1, { bombs: { 6: 2, 7: 2, 8: 1 } });
  expect([weekly('PlayCount'), weekly('WinCount')]).toMatchObject([
    { complete: 4, progress: 2 },
    { complete: 5, progress: 0 },
  ]);
  expect(page()).toMatchObject({ exp_cuweek_volume: 9900, user_lv: 25, exp_culv_volume: 900 });
  play(300);
  expect(page()).toMatchObject({ exp_cuweek_volume: 30_000, user_lv: 49, exp_culv_volume: 0 });
  clock.advance(7 * DAY);
  play(30);
  expect(page()).toMatchObject({ user_lv: 50, exp_culv_volume: 1000, per_lv_need_exp: 1000 });
});

it('turns the day, the week and the season with the clock', () => {
  play(4);
  expect([ask('sign').code, ask('sign').code, page().exp_culv_volume]).toEqual([0, 1, 800]);
  clock.advance(DAY);
  expect(ask('sign').code).toBe(0);
  clock.advance(6 * DAY);
  expect([page().exp_cuweek_volume, weekly('PlayCount')?.progress, page().countdown]).toEqual([
    0,
    0,
    '23天0小时',
  ]);
});

it('begins the next season from the first level, without a pass, when a month is over', () => {
  goodsWithId(passes.premium.id)!.bought?.(player, {});
  play(10);
  clock.advance(30 * DAY - 1);
  expect(page()).toMatchObject({ countdown: '0天0小时', privilege: 2, user_lv: 33 });
  clock.advance(1);
  expect(ask('reddot').data).toEqual({ season: 3, status: 1, reddot: 1 });
  expect(page()).toMatchObject({ countdown: '31天0小时', privilege: 0, user_lv: 1, exp_culv_volume: 0 });
  expect(page().tasks_challenge.map(({ progress }) => progress)).toEqual([0, 0, 0, 0]);
  expect(ask('rev', { awardid: '1' }).code).toBe(0);
});
