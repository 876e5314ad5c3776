import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import type { inspector } from '#engine';
// @ts-expect-error a plain script that the command line shares
import { findChromium } from '../scripts/chromium.mjs';
import { LONGEST_WAIT } from './patience';
import { pageSettings } from './servers';
import { tap } from './tap';

declare global {
  interface Window {
    inspector: typeof inspector;
  }
}

let browser: Browser;

/** What is done with each new context before its page opens. */
export const preparations = new Set<(context: BrowserContext) => Promise<void>>();

/** Opens a browser for the tests of a file; `setup.ts` serves the client. */
export function useBrowser(): void {
  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: findChromium() });
  });
  // Pages that go on drawing slow the next test down.
  afterEach(async () => void (await Promise.all(browser.contexts().map(each => each.close()))));
  afterAll(() => browser?.close());
}

/** A player in front of the client. Every step waits until it is possible. */
export class Player {
  private constructor(readonly page: Page) {}

  /** `address` goes on with the query, as in "&scene=demo". */
  static async open(address = '', file = '', device: BrowserContextOptions = {}): Promise<Player> {
    const context = await browser.newContext({ viewport: { width: 1334, height: 750 }, ...device });
    return Player.openIn(context, address, file);
  }

  static async openIn(context: BrowserContext, address = '', file = ''): Promise<Player> {
    context.setDefaultTimeout(LONGEST_WAIT);
    await context.addInitScript(
      settings => Object.assign(window, { practiceSettings: settings }),
      pageSettings(),
    );
    for (const prepare of preparations) await prepare(context);
    const page = await context.newPage();
    page.on('pageerror', error => expect.soft(error).toBeNull());
    // Tests read the nodes; painting them sixty times a second in software would only starve the other browsers.
    await page.goto(`${inject('site')}${file}?plain&paints=3${address}`);
    return new Player(page);
  }

  async sees(nameOrText: string): Promise<void> {
    await this.page.waitForFunction(wanted => window.inspector?.find(wanted), nameOrText);
  }

  async seesNo(nameOrText: string): Promise<void> {
    await this.page.waitForFunction(wanted => !window.inspector.find(wanted), nameOrText);
  }

  /** Taps one thing after the other, each as soon as it can be tapped. */
  async taps(...namesOrTexts: string[]): Promise<void> {
    for (const wanted of namesOrTexts) await tap(this.page, wanted);
  }

  async isInScene(name: string): Promise<void> {
    await this.page.waitForFunction(wanted => window.inspector?.scene() === wanted, name);
  }

  /** The lobby takes no touches while it sets up. */
  async isInLobby(): Promise<void> {
    await this.isInScene('hall');
    await this.sees('gameBtn0');
    await this.seesNo('forbidLayer');
  }
}
