import { existsSync, mkdirSync, readdirSync, readFileSync, rmdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import { testFolder } from '../folder.fixture';
import { isPasswordOf } from './login/passwords';
import { register } from './login/proofs';
import type { Player } from './Player';
import { passingStateOf, stateOf } from './stateOf';
import type { World } from './World';
import { testWorld } from './world.fixture';
import { keepWorld, restoreWorld } from './worldFile';

const cardOf = stateOf('card', (_: Player) => ({ days: [] as number[], stamps: 5 }));
const winnersIn = stateOf('winners', (_: World) => ['nobody', 'yet']);
const seatOf = passingStateOf((_: Player) => ({ seat: 0 }));

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function restored(file: string): World {
  const world = testWorld();
  restoreWorld(world, file);
  return world;
}

const save = (world: World, file: string) => keepWorld(world, file)();

it('brings back the players and what is kept of them, and gives out new numbers', () => {
  const file = join(testFolder(), 'world.json');
  const before = testWorld();
  const player = before.players.known('device a');
  cardOf(player).days.push(3);
  seatOf(player).seat = 2;
  winnersIn(before).splice(0, 2, 'a');
  save(before, file);
  // What nobody asks for during a run is kept all the same.
  save(restored(file), file);

  const after = restored(file);
  expect(after.players.known('device b').numid).toBe(player.numid + 1);
  const again = after.players.known('device a');
  expect([again.numid, cardOf(again).days, seatOf(again).seat]).toEqual([player.numid, [3], 0]);
  expect(winnersIn(after)).toEqual(['a']);
});

it.each([
  ['completes a state that an older version has saved', { days: [1] }, { days: [1], stamps: 5 }],
  ['begins a state anew that was saved as a list', [1], { days: [], stamps: 5 }],
])('%s', (_, saved, state) => {
  const player = testWorld().players.known('device a');
  player.states.card = saved;
  expect(cardOf(player)).toEqual(state);
});

it('holds nothing that one could log in with, and still knows the password', async () => {
  const file = join(testFolder(), 'world.json');
  const world = testWorld();
  const registered = ['one', 'other'].map(account => register(account, 'open sesame', world.players));
  const [one, other] = await Promise.all(registered);
  world.players.known('device my-phone');
  save(world, file);
  expect(readFileSync(file, 'utf8')).not.toMatch(/sesame|my-phone|session/);
  expect(one?.states.password).not.toEqual(other?.states.password);
  const again = restored(file).players.named('one')!;
  expect(await isPasswordOf(again, 'open barley')).toBe(false);
  expect(await isPasswordOf(again, 'open sesame')).toBe(true);
});

it('sets every damaged file aside, with one line of explanation', () => {
  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = testFolder();
  const file = join(folder, 'world.json');
  const damaged = ['{"players":{"a":{"nu', '', 'null', '{"players":{"a":{"numid":"x"}},"states":{}}'];
  for (const text of damaged) {
    writeFileSync(file, text);
    const world = restored(file);
    expect(world.players.all).toEqual([]);
    save(world, file);
  }
  const aside = readdirSync(folder).filter(name => name !== 'world.json');
  expect(aside.sort().map(name => readFileSync(join(folder, name), 'utf8'))).toEqual(damaged);
  expect(said.mock.calls).toEqual(aside.map(name => [expect.stringContaining(name)]));
});

it('keeps the old file while it can not write, says so once, and catches up', async () => {
  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  const file = join(testFolder(), 'world.json');
  const world = testWorld();
  const player = world.players.known('device a');
  const savedGold = () => restored(file).players.numbered(player.numid)?.gold;
  const becomes = (gold: number) => vi.waitFor(() => expect(savedGold()).toBe(gold), { timeout: 5000 });
  onTestFinished(keepWorld(world, file));
  player.gold = 1;
  await becomes(1);
  mkdirSync(`${file}.new`);
  player.gold = 2;
  await vi.waitFor(() => expect(said).toHaveBeenCalled(), { timeout: 5000 });
  expect(savedGold()).toBe(1);
  rmdirSync(`${file}.new`);
  await becomes(2);
  expect(said).toHaveBeenCalledOnce();
});

it('lets the answers go on while it writes, and saves the last change all the same', async () => {
  vi.useFakeTimers();
  const file = join(testFolder(), 'world.json');
  const world = testWorld();
  const player = world.players.known('device a');
  const end = keepWorld(world, file);
  vi.advanceTimersByTime(1000);
  expect(existsSync(file)).toBe(false);
  player.gold = 7;
  end();
  vi.useRealTimers();
  await vi.waitFor(() => expect(existsSync(`${file}.new`)).toBe(true));
  expect(restored(file).players.numbered(player.numid)?.gold).toBe(7);
});
