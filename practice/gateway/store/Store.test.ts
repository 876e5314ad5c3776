/*
 * Checks what the store brings back after a restart, after damage and after a player's removal. A
 * restart is played by closing one world and opening another on the same file. States are changed
 * in place without telling the store, so the tests rely on `close`, `statesOf` or the timer to
 * write them.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { testFolder } from '../../folder.fixture';
import { isPasswordOf } from '../login/passwords';
import { register } from '../login/proofs';
import type { Player } from '../Player';
import { propsOf } from '../props';
import { passingStateOf, stateOf } from '../stateOf';
import type { World } from '../World';
import { testWorld } from '../world.fixture';
import { Store } from './Store';
import { Database } from './sqlite';

/**
 * Declared once for all tests, since `stateOf` throws when a name is used twice.
 */
const cardOf = stateOf('card', (_: Player) => ({ days: [] as number[], stamps: 5 }));
const winnersIn = stateOf('winners', (_: World) => ['nobody', 'yet']);
const seatOf = passingStateOf((_: Player) => ({ seat: 0 }));

const newFile = () => join(testFolder(), 'world.db');
/**
 * The world before has to be closed first, because a store locks its file for itself.
 */
const worldIn = (file: string) => testWorld({ store: new Store(file) });

it('brings back the players and what is kept of them, and gives out new numbers', () => {
  const file = newFile();
  const before = worldIn(file);
  const player = before.players.known('device a');
  cardOf(player).days.push(3);
  seatOf(player).seat = 2;
  // Spliced and not replaced, since the store knows only the list that it handed out.
  winnersIn(before).splice(0, 2, 'a');
  before.store.close();
  // What nobody asks for during a run is kept all the same.
  worldIn(file).store.close();

  const after = worldIn(file);
  expect(after.players.known('device b').numid).toBe(player.numid + 1);
  const again = after.players.known('device a');
  // The seat is 0 again: passing state hangs on the player object, and this is a new one.
  expect([again.numid, cardOf(again).days, seatOf(again).seat]).toEqual([player.numid, [3], 0]);
  expect(winnersIn(after)).toEqual(['a']);
});

it.each([
  ['completes a state that an older version has saved', { days: [1] }, { days: [1], stamps: 5 }],
  ['begins a state anew that was saved as a list', [1], { days: [], stamps: 5 }],
])('%s', (_, saved, state) => {
  const { players, store } = testWorld();
  const player = players.known('device a');
  // Puts the raw value in place as if other code had saved it. After `forget`, `cardOf` has to
  // read it: { days: [1] } laid over { days: [], stamps: 5 } keeps the 5, while a list in a
  // record's place is dropped.
  store.use(player.key, 'card', () => saved);
  store.save();
  store.forget();
  expect(cardOf(player)).toEqual(state);
});

it('lets a player in whose state can not be read, and sets its text aside', () => {
  muteConsole('error');
  const file = newFile();
  const before = worldIn(file);
  const player = before.players.known('device a');
  cardOf(player).days.push(3);
  propsOf(player).charm = 7;
  before.store.close();
  const database = new Database(file);
  // JSON that breaks off makes `JSON.parse` throw. The props are left whole, to show that one bad
  // state doesn't spoil its neighbours.
  database.exec(`UPDATE states SET state = '{"days":[3' WHERE name IN ('card', 'numbers', 'player')`);
  database.close();

  const { players, store } = worldIn(file);
  const again = players.known('device a');
  expect([again.numid, again.nickname]).toEqual([player.numid, '游客01']);
  expect([cardOf(again).days, propsOf(again).charm]).toEqual([[], 7]);
  expect(store.statesOf(again.key)).toContainEqual({ name: 'damaged card', state: '{"days":[3' });
  // Without the count of numbers, his is still his.
  expect([players.numbered(again.numid), players.known('device b').numid]).toEqual([again, again.numid + 1]);
});

it('saves by itself soon after a change', async () => {
  const { players, store } = worldIn(newFile());
  const player = players.known('device a');
  player.gold = 7;
  // While the state is in use, `use` returns it and never calls this function. So `isFromDisk`
  // appears only once the store has saved, forgotten and read again, about 250 ms after the first
  // use.
  const isForgotten = () => store.use(player.key, 'player', kept => ({ ...kept, isFromDisk: true }));
  await vi.waitFor(() => expect(isForgotten()).toMatchObject({ gold: 7, isFromDisk: true }), 2000);
});

it('holds nothing that one could log in with, and still knows the password', async () => {
  const file = newFile();
  const world = worldIn(file);
  const registered = ['one', 'other'].map(account => register(account, 'open sesame', world.players));
  const [one, other] = await Promise.all(registered);
  world.players.known('device my-phone');
  const passwordIn = (player?: Player) =>
    world.store.statesOf(player!.key).find(({ name }) => name === 'password');
  // Both accounts have the same password, and yet what is kept of it must differ. `statesOf` also
  // saves, so the files read next hold everything.
  expect(passwordIn(one)).not.toEqual(passwordIn(other));
  // Reads the whole folder, since fresh writes stand in the WAL file beside the database. As
  // latin1 each byte is one character, so binary files can be searched too.
  const written = readdirSync(dirname(file)).map(name => readFileSync(join(dirname(file), name), 'latin1'));
  expect(written.join()).not.toMatch(/sesame|my-phone/);
  world.store.close();
  const again = worldIn(file).players.named('one')!;
  expect(await isPasswordOf(again, 'open barley')).toBe(false);
  expect(await isPasswordOf(again, 'open sesame')).toBe(true);
});

it("lets a table that still knows a deleted player write under nobody's number", () => {
  const world = testWorld();
  const player = world.players.known('device a');
  player.gold = 7;
  world.players.remove(player);
  // The old object still works on its own state, 7 + 5 = 12, and the blank player under the same
  // number sees none of it.
  player.gold += 5;
  const blank = world.players.numbered(player.numid)!;
  expect([player.gold, blank.gold, blank.nickname]).toEqual([12, 286_500, `已注销${player.numid}`]);
  expect(world.players.known('device a').numid).toBe(player.numid + 1);
});
