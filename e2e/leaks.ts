import type { BrowserContext } from 'playwright-core';
import { expect, onTestFinished, vi } from 'vitest';
import { SESSION } from '#framework/util/session';
import type { World } from '../practice/gateway/World';
import { preparations } from './browser';

/** On the local web service, which has no such page: the requests are all that is wanted. */
const RECEIVER = '/analytics';

type Place = 'console' | 'analytics' | 'stored log' | 'local' | 'session' | 'cookies' | 'databases';

/** Watches the pages that a test opens from now on for what they log, report and store in the clear. */
export class LeakWatch {
  private readonly contexts: BrowserContext[] = [];
  private readonly recognised;
  private readonly told: [Place, string][] = [];

  constructor(world: World) {
    const prepare = (context: BrowserContext) => this.prepare(context);
    preparations.add(prepare);
    this.recognised = vi.spyOn(world.players, 'withSession');
    onTestFinished(() => {
      preparations.delete(prepare);
      this.recognised.mockRestore();
    });
  }

  /** Those by which the servers have known somebody. */
  get sessions(): Uint8Array[] {
    const { calls, results } = this.recognised.mock;
    return calls.flatMap(([session], i) => (results[i].value ? [session] : []));
  }

  /** The sessions are looked for too. */
  async expectNoneOf(...secrets: string[]): Promise<void> {
    expect(await this.find(...secrets)).toEqual([]);
  }

  /** What has leaked where, as "console: 13800000000". */
  async find(...secrets: string[]): Promise<string[]> {
    const texts = await this.everything();
    // A client that says nothing keeps any secret.
    const places = texts.filter(([, text]) => text).map(([place]) => place);
    expect(places).toEqual(expect.arrayContaining(['console', 'analytics', 'stored log']));

    const leaks = [...secrets, ...this.sessions].flatMap(secret => {
      const spellings = spellingsOf(secret);
      const holders = texts.filter(([, text]) => spellings.some(one => text.toLowerCase().includes(one)));
      return holders.map(([place]) => `${place}: ${typeof secret === 'string' ? secret : 'a session'}`);
    });
    return [...new Set(leaks)];
  }

  private async prepare(context: BrowserContext): Promise<void> {
    this.contexts.push(context);
    context.on('console', line => this.told.push(['console', line.text()]));
    context.on('request', request => {
      if (request.url().endsWith(RECEIVER)) this.told.push(['analytics', request.postData() ?? '']);
    });
    await context.addInitScript(makeTalkative, RECEIVER);
  }

  private async everything(): Promise<[Place, string][]> {
    const stored: [Place, string][] = [];
    for (const context of this.contexts) {
      stored.push(['cookies', JSON.stringify(await context.cookies())]);
      stored.push(...(await context.pages()[0].evaluate(readStores)));
    }
    return [...this.told, ...stored];
  }
}

/** In small letters. Messages carry their texts and the session as bytes. */
function spellingsOf(secret: string | Uint8Array): string[] {
  const bytes = Buffer.from(secret);
  const text = typeof secret === 'string' ? secret : SESSION.sessionEncode(secret);
  const base64 = bytes.toString('base64').replace(/.?=+$/, '');
  const spellings = [text, encodeURIComponent(text), bytes.toString('hex'), bytes.join(), base64];
  return spellings.map(spelling => spelling.toLowerCase());
}

declare global {
  interface Window {
    practiceSettings: { onlineCounts: string; analytics?: object };
    /** A value with all that is inside it. */
    spelledOut(value: unknown): string;
  }
}

/** Runs in the page before the client: it is to keep its log, to report its events and to log records in full. */
function makeTalkative(receiver: string): void {
  if (window !== window.top || location.protocol !== 'http:') return;
  localStorage.setItem('NeedOpenAllLog', 'true');
  const settings = window.practiceSettings;
  settings.analytics = { receiver: new URL(receiver, settings.onlineCounts).href };

  window.spelledOut = value => {
    if (typeof value === 'string') return value;
    const seen = new Set<unknown>();
    return JSON.stringify(value, (_, part) => {
      if (typeof part !== 'object' || !part) return typeof part === 'bigint' ? String(part) : part;
      if (seen.has(part)) return undefined;
      seen.add(part);
      if (part instanceof ArrayBuffer) return [...new Uint8Array(part)];
      if (part instanceof Uint8Array) return [...part];
      return part instanceof Error ? part.stack : part;
    });
  };
  for (const level of ['debug', 'info', 'log', 'warn', 'error'] as const) {
    const plain = console[level];
    console[level] = (...values) => plain(...values.map(window.spelledOut));
  }
}

/** Runs in the page. What is enciphered comes as bytes that spell nothing. */
async function readStores(): Promise<[Place, string][]> {
  console.error('At an error the log is stored at once.');
  const answer = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
  const records: unknown[] = [];
  for (const { name = '' } of await indexedDB.databases()) {
    const database = await answer(indexedDB.open(name));
    for (const table of Array.from(database.objectStoreNames)) {
      const store = database.transaction(table).objectStore(table);
      records.push(await Promise.all([answer(store.getAllKeys()), answer(store.getAll())]));
    }
    database.close();
  }
  const { lastOpenLog = '', ...local } = { ...localStorage };
  return [
    ['stored log', lastOpenLog],
    ['local', JSON.stringify(local)],
    ['session', JSON.stringify({ ...sessionStorage })],
    ['databases', window.spelledOut(records)],
  ];
}
