import { answer, openDatabase } from './database';
import type { KeyValueStore } from './storage';

/** One encrypted text. */
interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

/** Where the encrypted texts and their key lie between two runs. */
export interface Vault {
  key(): Promise<CryptoKey>;
  load(): Promise<[name: string, sealed: Sealed][]>;
  /** Without a text the record goes. */
  save(name: string, sealed: Sealed | null): Promise<void>;
  /** Saves the text unless the record has one, whichever page wrote it. */
  offer(name: string, sealed: Sealed): Promise<void>;
}

const texts = new Map<string, string>();
/** Written before the vault was open. */
const early = new Set<string>();
let keep: ((name: string) => void) | null = null;

function changed(name: string): void {
  if (keep) keep(name);
  else early.add(name);
}

/**
 * Passwords, sessions and other texts that must not lie in the clear. Reads and writes are exact and immediate; the
 * vault follows in the background. Without a vault the texts last as long as the page. Nothing here may ever log.
 */
export const credentials: Pick<KeyValueStore, 'getItem' | 'setItem' | 'removeItem'> = {
  getItem: name => texts.get(name) ?? null,
  setItem: (name, text) => {
    texts.set(name, String(text));
    changed(name);
  },
  removeItem: name => {
    texts.delete(name);
    changed(name);
  },
};

const PAGE_KEY = 'pageSecretsKey';

/** 32 bytes in hexadecimal digits. */
const newPageKey = (): string =>
  Array.from(crypto.getRandomValues(new Uint8Array(32)), byte => byte.toString(16).padStart(2, '0')).join('');

/** With it a page encrypts what it keeps for itself; all pages of the device have the same. */
export function pageKey(): Uint8Array {
  if (!texts.has(PAGE_KEY)) credentials.setItem(PAGE_KEY, newPageKey());
  return Uint8Array.from(texts.get(PAGE_KEY)!.match(/../g)!, digits => Number.parseInt(digits, 16));
}

/** Brings back what earlier runs have kept; to be awaited once before the first read. */
export async function openCredentials(own?: Vault): Promise<void> {
  try {
    const vault = own ?? (await pageVault());
    if (!vault) return;
    const key = await vault.key();
    await vault.offer(PAGE_KEY, await seal(key, PAGE_KEY, newPageKey()));
    for (const [name, sealed] of await vault.load()) {
      const text = await unseal(key, name, sealed);
      if (text !== null && !early.has(name)) texts.set(name, text);
    }
    let work = Promise.resolve();
    keep = name => {
      const text = texts.get(name);
      const save = async () => vault.save(name, text === undefined ? null : await seal(key, name, text));
      work = work.then(save).catch(() => {});
    };
    for (const name of early) keep(name);
    early.clear();
  } catch {
    // A browser may refuse its database, for instance in a private window.
  }
}

/** JSON keeps every text exactly, also one that is no valid Unicode. */
const bytesOf = (text: string) => new TextEncoder().encode(JSON.stringify(text));

/** The name is sealed in, so that no record can be put in the place of another. */
const cipher = (name: string, iv: Uint8Array<ArrayBuffer>) => ({
  name: 'AES-GCM',
  iv,
  additionalData: bytesOf(name),
});

async function seal(key: CryptoKey, name: string, text: string): Promise<Sealed> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  return { iv, data: await crypto.subtle.encrypt(cipher(name, iv), key, bytesOf(text)) };
}

async function unseal(key: CryptoKey, name: string, { iv, data }: Sealed): Promise<string | null> {
  try {
    const bytes = await crypto.subtle.decrypt(cipher(name, iv), key, data);
    return JSON.parse(new TextDecoder().decode(bytes));
  } catch {
    return null;
  }
}

/** The page's own database, where the browser has one and allows encryption. */
async function pageVault(): Promise<Vault | null> {
  if (typeof indexedDB === 'undefined' || !globalThis.crypto?.subtle) return null;
  const database = await openDatabase('credentials', ['keys', 'texts']);
  const store = (name: string) => database.transaction(name, 'readwrite').objectStore(name);
  return {
    async key() {
      const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
        'encrypt',
        'decrypt',
      ]);
      const keys = store('keys');
      const known = await answer<CryptoKey | undefined>(keys.get('own'));
      if (!known) await answer(keys.put(fresh, 'own'));
      return known ?? fresh;
    },
    async load() {
      const kept = store('texts');
      const [names, sealed] = await Promise.all([answer(kept.getAllKeys()), answer<Sealed[]>(kept.getAll())]);
      return names.map((name, i) => [String(name), sealed[i]]);
    },
    async save(name, sealed) {
      if (sealed) await answer(store('texts').put(sealed, name));
      else await answer(store('texts').delete(name));
    },
    async offer(name, sealed) {
      const kept = store('texts');
      if (!(await answer(kept.getKey(name)))) await answer(kept.put(sealed, name));
    },
  };
}
