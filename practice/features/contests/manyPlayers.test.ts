/*
 * Puts a time limit on work that could grow with the number of players: entering a contest that
 * 20,000 have already entered, and ranking 20,000 customers. The filling of the lists lies outside
 * the measured part.
 */
import { expect, it } from 'vitest';
import { roomTable } from '../../gateway/rooms/roomTable';
import { actsOf, serversWith } from '../activities/servers.fixture';
import { boardOf } from '../exchange/boards';
import { ledgerOf } from '../exchange/ledger';
import { setEntrant } from './prizeMatch/match';

const MANY = 20_000;
/**
 * In milliseconds, as `performance.now` counts. For the 50 late entrants together that leaves 60
 * each.
 */
const SOON = 3000;
const room = roomTable
  .flatMap(({ rooms }) => rooms)
  .find(({ game, level }) => game === 42038 && level === 2)!;

/**
 * Measures synchronous work; a promise begun by `act` would not be waited for.
 */
function timeOf(act: () => void): number {
  const start = performance.now();
  act();
  return performance.now() - start;
}

it('lets nobody wait for the lists of the contests, however many take part', () => {
  const { world } = serversWith('player');
  const enter = (name: string) => {
    const player = world.players.known(name, name);
    const { ask, play } = actsOf(player);
    world.notices.loggingIn.tell({ player, ext: {} });
    ask('POST /202208/skmatch/signup');
    play(1, { room, level: room.level });
    world.store.save();
    world.store.forget();
  };
  for (let i = 0; i < MANY; i++)
    setEntrant(world.players.known(`early ${i}`), { signtimes: 1, gamenum: 3, count: i, best: 0 });
  expect(timeOf(() => Array.from({ length: 50 }, (_, i) => enter(`late ${i}`)))).toBeLessThan(SOON);
});

it('soon ranks many customers', () => {
  const { world } = serversWith('player');
  const time = world.clock.now();
  // Each sale has a buyer of its own, so there are as many customers as sales.
  for (let i = 0; i < MANY; i++) ledgerOf(world).sales.push({ numid: i, productId: 101, count: 1, time });
  expect(timeOf(() => boardOf(world, 1))).toBeLessThan(SOON);
});
