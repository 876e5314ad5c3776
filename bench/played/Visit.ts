import type { Browser, CDPSession, Page } from 'playwright-core';
import type { pfbm } from '#framework/ui/pfbm';
import { tap } from '../../e2e/tap';
import { testWorld } from '../../practice/gateway/world.fixture';
import { settingsFor, startServers } from '../../practice/startServers';

declare global {
  interface Window {
    pfbm: typeof pfbm;
  }
}

/** The built client, and pages of the browser in which it is measured. */
export interface Site {
  newPage: Browser['newPage'];
  address: string;
}

interface Wishes {
  /** The address's, as in "plain". */
  query?: string;
  /** A window of the usual shape with few pixels: without a graphics card WebGL is too slow for more. */
  isTiny?: boolean;
  /** Runs in the page before the client does. */
  prepare?: () => void;
}

/** A pace at which the computers never get ready, so that no hand binds the player to his table. */
const BEFORE_ANY_HAND = 1000;
const LONGEST_WAIT = 60_000;
/** In ms, longer than any pause between two such fetches. */
const SILENCE = 1200;

/** The way to a room that a new guest may enter, what shows that he sits and that a hand runs, and the way out. */
export const GAMES = [
  { name: 'card', rooms: 'gameBtn1', room: '高级房', seat: 'playrInfos_3', dealt: 'card', exit: 'btnQuit' },
  { name: 'mahjong', rooms: 'gameBtn4', room: '普通房', seat: 'exitBtn', dealt: 'tile', exit: 'exitBtn' },
];

/** A new guest with an empty cache, and local servers of his own on free ports. */
export class Visit {
  private constructor(
    readonly page: Page,
    readonly devTools: CDPSession,
    private readonly servers: Awaited<ReturnType<typeof startServers>>,
  ) {}

  /** Ends in front of the login buttons. */
  static async begin({ newPage, address }: Site, { query = '', isTiny, prepare }: Wishes): Promise<Visit> {
    const servers = await startServers(testWorld({ pace: BEFORE_ANY_HAND }), true);
    const page = await newPage({
      viewport: isTiny ? { width: 334, height: 188 } : { width: 1334, height: 750 },
    });
    page.setDefaultTimeout(LONGEST_WAIT);
    // The functions that are sent to the page call `__name`, which tsx has written into them.
    const settings = JSON.stringify(settingsFor(servers.urls));
    await page.addInitScript(`window.__name = named => named; window.practiceSettings = ${settings}`);
    if (prepare) await page.addInitScript(prepare);
    await page.goto(`${address}?${query}`);
    const visit = new Visit(page, await page.context().newCDPSession(page), servers);
    await visit.taps('checkToggle');
    await visit.sees('checkmark');
    return visit;
  }

  get world() {
    return this.servers.gateway.world;
  }

  async logsIn(): Promise<void> {
    await this.taps('游客登录');
    await this.page.waitForFunction(() => performance.getEntriesByName('lobby-filled').length);
    await this.isInLobby();
  }

  async isInLobby(): Promise<void> {
    await this.sees('gameBtn0');
    await this.seesNo('forbidLayer');
  }

  /** Until the lobby has fetched what it fetches ahead of its use. */
  async looksAround(): Promise<void> {
    const another = () => this.page.waitForEvent('request', { timeout: SILENCE }).catch(() => null);
    while (await another());
  }

  /** Closes all that lies over the lobby, as a phone's back key does. */
  async goesBack(): Promise<void> {
    await this.page.waitForFunction(() => !window.pfbm.async().hideTopPfb().getPopPfbCount());
  }

  async taps(...namesOrTexts: string[]): Promise<void> {
    for (const wanted of namesOrTexts) await tap(this.page, wanted);
  }

  async sees(nameOrText: string): Promise<void> {
    await this.page.waitForFunction(wanted => window.inspector.find(wanted), nameOrText, { polling: 50 });
  }

  async seesNo(nameOrText: string): Promise<void> {
    await this.page.waitForFunction(wanted => !window.inspector.find(wanted), nameOrText, { polling: 50 });
  }

  async end(): Promise<void> {
    await this.page.close();
    await this.servers.close();
  }
}
