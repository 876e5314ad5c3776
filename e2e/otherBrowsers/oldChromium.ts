import { chromium } from 'playwright-core';
import { DrivenPage } from './drivenPage';

/** What the oldest browsers lack, or one of them. */
const NEWER = `
  AbortSignal.any AbortSignal.timeout Array.fromAsync Map.groupBy Object.groupBy Object.hasOwn Promise.try
  Promise.withResolvers URL.canParse URL.parse OffscreenCanvas reportError requestIdleCallback scheduler structuredClone
  Array.prototype.findLast Array.prototype.findLastIndex Array.prototype.toReversed Array.prototype.toSorted
  Array.prototype.toSpliced Array.prototype.with CanvasRenderingContext2D.prototype.createConicGradient
  CanvasRenderingContext2D.prototype.reset CanvasRenderingContext2D.prototype.roundRect
  Element.prototype.checkVisibility Iterator.prototype.filter Iterator.prototype.map Iterator.prototype.toArray
  Set.prototype.difference Set.prototype.intersection Set.prototype.union String.prototype.isWellFormed`;

/** Runs in the page, before the client. */
function forget(names: string): void {
  for (const path of names.trim().split(/\s+/)) {
    const steps = path.split('.');
    const name = steps.pop()!;
    const home = steps.reduce<object>((object, step) => Reflect.get(object, step), globalThis);
    if (!Reflect.deleteProperty(home, name)) throw new Error(`${path} stays`);
  }
}

/** A new browser that knows no more than the oldest in which the client runs. */
export async function openOldChromium(program: string, url: string): Promise<DrivenPage> {
  const browser = await chromium.launch({ executablePath: program });
  const page = await browser.newPage({ viewport: { width: 1334, height: 750 } });
  await page.addInitScript(forget, NEWER);
  const errors: string[] = [];
  page.on('console', line => line.type() === 'error' && errors.push(line.text()));
  page.on('pageerror', ({ message }) => errors.push(message));
  await page.goto(url);
  return new DrivenPage({
    async read(expression) {
      if (errors.length) throw new Error(errors.join('\n'));
      return page.evaluate(expression);
    },
    click: (x, y) => page.mouse.click(x, y),
    close: () => browser.close(),
  });
}
