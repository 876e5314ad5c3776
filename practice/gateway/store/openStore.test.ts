/*
 * Damages a store file in several ways and checks that `openStore` moves it aside unchanged,
 * begins an empty store and says so once. Each damage writes its own file.
 */
import { readdirSync, readFileSync, statSync, truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it, vi } from 'vitest';
import { testFolder } from '../../folder.fixture';
import { propsOf } from '../props';
import { testWorld } from '../world.fixture';
import { openStore } from './openStore';

const worldIn = (file: string) => testWorld({ store: openStore(file) });

/** What `npm start` makes of a file with many players. */
function fullStore(file: string): void {
  const { players, store } = worldIn(file);
  // So many players spread the table over many pages, which gives the cut and the hole something
  // to hit.
  for (let i = 0; i < 500; i++) propsOf(players.known(`device ${i}`));
  store.close();
}

const damages: Record<string, (file: string) => void> = {
  'no store at all': file => writeFileSync(file, 'null'),
  'a store, cut short': file => {
    fullStore(file);
    truncateSync(file, statSync(file).size / 2);
  },
  'a store with a hole': file => {
    fullStore(file);
    const bytes = readFileSync(file);
    // The header stays whole, so the file still passes for a database and the fault has to be
    // found in its pages.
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
  // Closing also removes SQLite's WAL file, so the folder holds just the two names.
  store.close();
  const aside = `${file}.damaged-1`;
  expect([readdirSync(folder).sort(), readFileSync(aside)]).toEqual([
    ['world.db', 'world.db.damaged-1'],
    damaged,
  ]);
  expect(said.mock.calls).toEqual([[expect.stringContaining(aside)]]);
  said.mockRestore();
});
