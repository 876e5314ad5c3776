/*
 * Checks that the credential store gives texts back exactly, keeps records apart, shares one page
 * key and goes on when the vault fails. A run is imitated by loading the module afresh, so that
 * its map in memory starts out bare, while a simulated device keeps the key and the sealed records
 * in between. Saves go on in the background, so a test that needs what was written on the device
 * first waits for a marker record.
 */
import { webcrypto } from 'node:crypto';
import { expect, it, vi } from 'vitest';
import type { Vault } from './credentials';

type Records = Awaited<ReturnType<Vault['load']>>;

/** A device that keeps its key and its records from run to run. */
function device() {
  // The promise is kept, not a new key per call, so that later runs can decrypt what earlier ones
  // sealed.
  const key = webcrypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const records = new Map<string, Records[number][1]>();
  const vault: Vault = {
    key: () => key as Promise<CryptoKey>,
    load: async () => [...records],
    save: async (name, sealed) => void (sealed ? records.set(name, sealed) : records.delete(name)),
    // The first offer wins, and a record that is already there stays as it is.
    offer: async (name, sealed) => void (records.has(name) || records.set(name, sealed)),
  };
  return { vault, records };
}

/** The module as a new run of the client finds it. */
async function run() {
  // Without the reset the import would give the same module again, and a second run would read its
  // memory instead of the vault.
  vi.resetModules();
  return import('./credentials');
}

/** The vault saves one text after the other. */
async function settled({ credentials }: Awaited<ReturnType<typeof run>>, records: Map<string, unknown>) {
  // Saves are chained in the order of the writes, so once this record is there, the earlier ones
  // have had their turn. It works once per map, since a marker from before would end the wait at
  // once.
  credentials.setItem('the last one', '');
  await vi.waitFor(() => expect(records.has('the last one')).toBe(true));
}

it('gives every text back exactly, in this run and in the next', async () => {
  const { vault, records } = device();
  // The lone surrogate is no valid Unicode. Encoded directly it would turn into a replacement
  // character; as JSON it is escaped and survives.
  const texts = { lastPsw: 'geheim 密码 \ud800', session: '[12,200,7]', empty: '' };
  const first = await run();
  first.credentials.setItem('session', 'written before the vault was open');
  await first.openCredentials(vault);
  for (const [name, text] of Object.entries(texts)) first.credentials.setItem(name, text);
  first.credentials.setItem('gone', 'x');
  first.credentials.removeItem('gone');
  expect(first.credentials.getItem('lastPsw')).toBe(texts.lastPsw);
  await settled(first, records);

  // In latin1 each byte becomes one character, so a text stored in the clear would show up here.
  const bytes = [...records.values()].map(r => Buffer.from(r.data).toString('latin1')).join();
  expect(bytes).not.toContain('geheim');
  const second = await run();
  expect(second.credentials.getItem('lastPsw')).toBeNull();
  await second.openCredentials(vault);
  for (const [name, text] of Object.entries(texts)) expect(second.credentials.getItem(name)).toBe(text);
  expect(second.credentials.getItem('gone')).toBeNull();
});

it('does not take one record for another, nor one of another device', async () => {
  const { vault, records } = device();
  const first = await run();
  await first.openCredentials(vault);
  first.credentials.setItem('guest', 'a');
  await settled(first, records);
  // The name is authenticated along with the text, so the guest's record can't be decrypted under
  // another name and is skipped on loading.
  records.set('lastPsw', records.get('guest') as Records[number][1]);
  const second = await run();
  await second.openCredentials(vault);
  expect([second.credentials.getItem('guest'), second.credentials.getItem('lastPsw')]).toEqual(['a', null]);
  const stranger = await run();
  await stranger.openCredentials({ ...vault, key: device().vault.key });
  expect(stranger.credentials.getItem('guest')).toBeNull();
});

it('has one key for all pages, also for those that were open before it was needed', async () => {
  const { vault } = device();
  const pages = [await run(), await run()];
  // The first page's offer stores a key, the second's finds it there, and both then load the same
  // one. Opening awaits the offer, so nothing has to settle before the reload.
  for (const { openCredentials } of pages) await openCredentials(vault);
  const keys = pages.map(({ pageKey }) => pageKey());
  const reloaded = await run();
  await reloaded.openCredentials(vault);
  // A set compares arrays by identity, so they are turned into strings first.
  expect(new Set([...keys, reloaded.pageKey()].map(String)).size).toBe(1);
  expect(keys[0]).toHaveLength(32);
});

it('reads the key of all pages from its hexadecimal digits, in which devices have it stored', async () => {
  const { vault, records } = device();
  const first = await run();
  await first.openCredentials(vault);
  first.credentials.setItem('pageSecretsKey', '00ff'.repeat(16));
  await settled(first, records);
  const second = await run();
  await second.openCredentials(vault);
  expect(second.pageKey()).toEqual(Uint8Array.from({ length: 32 }, (_, i) => (i % 2 ? 255 : 0)));
});

it('works on in memory when the vault fails', async () => {
  const { credentials, openCredentials } = await run();
  // Opening swallows the rejection and leaves no way to save, so writes stay in the map.
  await openCredentials({ ...device().vault, key: () => Promise.reject(new Error('refused')) });
  credentials.setItem('lastPsw', 'a');
  expect(credentials.getItem('lastPsw')).toBe('a');
});
