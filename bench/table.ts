import { frame, openBundle, resizeWindow, setRenderer, startLoop, stopLoop } from '#engine';
import { PixiRenderer } from '#engine/render/pixiRenderer';
import type { Exhibit } from '#gallery/catalogue';
import { putUp } from '#gallery/stage';
import { openBuiltBundles } from '../src/builtBundles';
import { milliseconds } from './figures';

/** Only the script counts; filling a whole window without a graphics card would take far longer. */
const SCALE = 0.1;
export const FRAME = 0.016;

const pass = (ms: number) => new Promise<void>(done => setTimeout(done, ms));

/**
 * Shows a game's scene as the sample has it, with the lobby's services in reach. From then on, frames come only when
 * they are asked for.
 */
export async function openTable(bundle: string, sample: Exhibit['sample']): Promise<void> {
  resizeWindow(1334 * SCALE, 750 * SCALE);
  setRenderer(await PixiRenderer.create({ canvas: document.querySelector('canvas') as HTMLCanvasElement }));
  await openBuiltBundles();
  for (const name of ['hall', bundle]) await openBundle(name);
  startLoop();
  const screen = { address: `${bundle}/${bundle}`, bundle, path: `scene/${bundle}`, kind: 'scene' } as const;
  await putUp({ title: 'bench', screen, sample }, pass);
  await pass(1500);
  stopLoop();
}

/** The mean time of so many frames. */
export async function frames(count: number): Promise<number> {
  const time = milliseconds(() => {
    for (let i = 0; i < count; i++) frame(FRAME);
  });
  // Else the next ones would wait for the graphics card.
  await pass(30);
  return time / count;
}

/** Ends the page's work; the command prints these. */
export const report = (...lines: string[]): void => void Object.assign(window, { lines });
