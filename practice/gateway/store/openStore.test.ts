import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it, vi } from 'vitest';
import { boardFor } from '../../features/contests/audition/boards';
import { entrantOf, tallyOf } from '../../features/contests/audition/entrant';
import { scoreOf } from '../../features/contests/online/standings';
import { endsIn } from '../../features/profile/account/cancellation';
import { pictureNamed } from '../../features/profile/aiHead/pictures';
import { testFolder } from '../../folder.fixture';
import { propsOf } from '../props';
import { testWorld } from '../world.fixture';
import { openStore } from './openStore';
import { NotSaved, Store } from './Store';

const worldIn = (file: string) => testWorld({ store: openStore(file) });

/** What `npm start` makes of a file with many players. */
function fullStore(file: string): void {
  const { players, store } = worldIn(file);
  for (let i = 0; i < 500; i++) propsOf(players.known(`device ${i}`));
  store.close();
}

const damages: Record<string, (file: string) => void> = {
  'no store at all': file => writeFileSync(file, 'null'),
  'an older text, cut short': file => writeFileSync(file, '{"players":{"a":{"nu'),
  'an older text with a broken player': file =>
    writeFileSync(file, '{"players":{"a":{"numid":"x"}},"states":{}}'),
  'a store, cut short': file => {
    fullStore(file);
    truncateSync(file, statSync(file).size / 2);
  },
  'a store with a hole': file => {
    fullStore(file);
    const bytes = readFileSync(file);
    writeFileSync(file, bytes.fill(0x5a, bytes.length / 2, bytes.length / 2 + 10_000));
  },
};

it.each(Object.entries(damages))('sets aside %s, with one line of explanation', (_, damage) => {
  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = testFolder();
  const file = join(folder, 'world.db');
  damage(file);
  const damaged = readFileSync(file);
  const { players, store } = worldIn(file);
  expect(players.named('a')).toBeUndefined();
  store.close();
  const aside = `${file}.damaged-1`;
  expect([readdirSync(folder).sort(), readFileSync(aside)]).toEqual([
    ['world.db', 'world.db.damaged-1'],
    damaged,
  ]);
  expect(said.mock.calls).toEqual([[expect.stringContaining(aside)]]);
  said.mockRestore();
});

const DIGEST = createHash('sha256').update('a').digest('hex');
const [NAME, AUDITION] = ['b52c', { isNewStar: true, waiting: [] }];
const older = {
  players: {
    [DIGEST]: {
      areaid: 10,
      numid: 100_007,
      account: 'a',
      nickname: '阿明',
      gold: 7,
      portraitUrl: `http://web/sd/picture?name=${NAME}`,
      states: {
        props: { counted: { 5: 1 }, dresses: {}, worn: {}, charm: 3 },
        audition: {
          resetsLeft: 1,
          details: { name: '林', mobile: '1', addr: '2' },
          year: { ...AUDITION, score: 12_000, pastScore: 9000 },
          month: { ...AUDITION, isNewStar: false, waiting: [{ type: 1, value: 5 }] },
        },
        cancellation: { endsAt: 9 },
        onlineEntrant: { isSignedUp: true, hasPlayed: true, score: 10_400, details: {} },
        portrait: { name: NAME, type: 'image/png', body: 'worn' },
      },
    },
  },
  states: { auditionPeriods: { year: { round: 3, end: 4e9 }, month: { round: 4, end: 4e9 } } },
};

it.each([
  ['world.json', 'world.db'],
  ['my.json', 'my.json'],
])('takes the players over from an older %s into %s, once', (text, name) => {
  const folder = testFolder();
  const file = join(folder, name);
  writeFileSync(join(folder, text), JSON.stringify(older));
  worldIn(file).store.close();

  const world = worldIn(file);
  const player = world.players.known('a');
  expect([player.numid, player.nickname, player.gold, propsOf(player).charm]).toEqual([
    100_007,
    '阿明',
    7,
    3,
  ]);
  expect([scoreOf(player), endsIn(world), entrantOf(player).waiting.month.length]).toEqual([
    10_400,
    { 100007: 9 },
    1,
  ]);
  expect([tallyOf(player, 'year'), tallyOf(player, 'month')]).toEqual([
    { score: 12_000, isNewStar: true, resets: 2 },
    undefined,
  ]);
  expect(boardFor(world, 'year', true)).toContainEqual({ numid: player.numid, score: 9000 });
  expect(pictureNamed(player.portraitUrl.split('=')[1], world)?.body).toBe('worn');
  expect(world.players.known('b').numid).toBe(100_008);
  world.store.close();
  expect(readdirSync(folder).sort()).toEqual([name, `${text}.old`].sort());
  expect(existsSync(`${file}-wal`)).toBe(false);
});

it('leaves an older text alone while there is no room for its players', () => {
  const folder = testFolder();
  const file = join(folder, 'world.db');
  writeFileSync(join(folder, 'world.json'), JSON.stringify(older));
  const save = vi.spyOn(Store.prototype, 'save').mockImplementation(() => {
    throw new NotSaved();
  });
  expect(() => openStore(file)).toThrow(NotSaved);
  save.mockRestore();
  expect(worldIn(file).players.known('a').gold).toBe(7);
});
