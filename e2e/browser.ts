import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import type { inspector } from '#engine';
// @ts-expect-error a plain script that the command line shares
import { findChromium } from '../scripts/chromium.mjs';
import { pageSettings } from './servers';

declare global {
  interface Window {
    inspector: typeof inspector;
  }
}

let browser: Browser;

/** Opens a browser for the tests of a file; `setup.ts` serves the client. */
export function useBrowser(): void {
  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: findChromium() });
  });
  // Pages that go on drawing slow the next test down.
  afterEach(async () => void (await Promise.all(browser.contexts().map(each => each.close()))));
  afterAll(() => browser?.close());
}

/** Runs in the page. A tap misses what is still sliding in; what never rests is taken as it is after a second. */
async function restingBox(nameOrText: string) {
  const until = performance.now() + 1000;
  for (let box = window.inspector.find(nameOrText); ; ) {
    const before = box;
    await new Promise(done => setTimeout(() => requestAnimationFrame(done), 50));
    box = window.inspector.find(nameOrText);
    if (!box || !before || performance.now() > until) return box;
    const moved = [
      box.x - before.x + (box.width - before.width) / 2,
      box.y - before.y + (box.height - before.height) / 2,
    ];
    if (Math.hypot(...moved) < 1) return box;
  }
}

/** A player in front of the client. Every step waits until it is possible. */
export class Player {
  private constructor(readonly page: Page) {}

  /** `address` goes on with the query, as in "&scene=demo". */
  static async open(address = '', file = '', device: BrowserContextOptions = {}): Promise<Player> {
    const context = await browser.newContext({ viewport: { width: 1334, height: 750 }, ...device });
    await context.addInitScript(
      settings => Object.assign(window, { practiceSettings: settings }),
      pageSettings(),
    );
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

  async taps(nameOrText: string): Promise<void> {
    await this.sees(nameOrText);
    const box = await this.page.evaluate(restingBox, nameOrText);
    if (!box) throw new Error(`"${nameOrText}" went away`);
    await this.page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
  }

  async isInScene(name: string): Promise<void> {
    await this.page.waitForFunction(wanted => window.inspector?.scene() === wanted, name);
  }
}
