import { bundles } from 'virtual:bundles';
import {
  announceGameInited,
  type Entry,
  loadScene,
  openCredentials,
  type Prefab,
  resizeWindow,
  setBundleSource,
  setFrameRate,
  startLoop,
} from '#engine';
import { startScene } from '#framework/start/skin';
import { openBuiltBundles } from '../../src/builtBundles';
import type { Plan } from '../plan';

/** The lowest at which the frames' time keeps up with the timers'. Frames are what a sitting costs. */
const FRAME_RATE = 10;
/** Milliseconds. Most screens are there at once. */
const LONGEST_LOAD = 1500;
const GAME = /^\d/;

/** As `src/main.ts` does, without a renderer. */
export async function startClient({ window: [width, height], luck }: Plan): Promise<void> {
  await Promise.all([openBuiltBundles(), openCredentials()]);
  // By the page's own timers: one that is killed meanwhile must not go on.
  const loading = () => new Promise<void>(done => setTimeout(done, luck.line() ** 6 * LONGEST_LOAD));
  setBundleSource(async name => {
    const { entries } = await bundles[name]();
    await loading();
    let game: Promise<void> | undefined;
    // The screens of a game come together.
    const coming = GAME.test(name) ? () => (game ??= loading()) : loading;
    return entries.map(entry =>
      entry.kind === 'prefab' || entry.kind === 'scene' ? late(entry, coming) : entry,
    );
  });
  resizeWindow(width, height);
  setFrameRate(FRAME_RATE);
  startLoop();
  announceGameInited();
  loadScene(startScene(), error => error && reportError(error));
}

/**
 * In a page, code and art come when they are wanted, and the player taps on meanwhile. They come once for all who want
 * them: a `hide` never overtakes its `show`.
 */
function late({ content, ...entry }: Entry, loading: () => Promise<void>): Entry {
  let coming: Promise<void> | undefined;
  return { ...entry, fetch: () => (coming ??= loading()).then(() => content as Prefab) };
}
