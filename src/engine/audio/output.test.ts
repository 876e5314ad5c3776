/*
 * Plays sounds through an imitated page to see which ones are started before the first touch,
 * during waking, in the background and after the return. The list holds starts in their order, not
 * what a player would hear.
 */
import { afterEach, expect, it, vi } from 'vitest';

afterEach(() => vi.unstubAllGlobals());

/** It takes its time. */
const theBrowser = () => new Promise(done => setTimeout(done));

/** A page with sound, of which `heard` lists what has been started. */
async function page() {
  // The output module keeps its context and waiting loops in module variables and adds its
  // listeners on import, so it has to be loaded afresh, after the globals are in place.
  vi.resetModules();
  const heard: string[] = [];
  const context = {
    state: 'suspended',
    suspend: async () => void (context.state = 'suspended'),
    resume: async () => {
      // The state stays "suspended" for a while after the touch, which is the gap that "click"
      // falls into.
      await theBrowser();
      context.state = 'running';
    },
  };
  const node = { connect: () => node };
  const touches: (() => void)[] = [];
  vi.stubGlobal('document', {});
  vi.stubGlobal('addEventListener', (_: string, wake: () => void) => touches.push(wake));
  vi.stubGlobal('AudioContext', function AudioContext() {
    return context;
  });
  vi.stubGlobal('GainNode', function GainNode() {
    return node;
  });
  vi.stubGlobal('AudioBufferSourceNode', function Source(_: unknown, { buffer }: { buffer: string }) {
    return { ...node, start: () => heard.push(buffer) };
  });
  const { playBuffer } = await import('./output');
  const { engineEvents } = await import('../engineEvents');
  const play = (name: string, loop = false) => playBuffer(name as unknown as AudioBuffer, 1, loop, 0);
  return { heard, play, touch: touches[0], emit: (name: string) => engineEvents.emit(name) };
}

it('plays music from the first touch on, and effects only while they can be heard', async () => {
  const { heard, play, touch, emit } = await page();
  play('early');
  play('music', true);
  expect(heard).toEqual([]);
  touch();
  // The touch makes a sound itself.
  play('click');
  await theBrowser();

  emit('hide');
  play('missed');
  play('next music', true);
  emit('show');
  await theBrowser();
  play('card');
  // "early" is dropped and "music" waits for the touch. "click" starts because the page is waking,
  // "missed" is dropped because hiding ends that, and "next music" starts on the suspended context
  // because it loops.
  expect(heard).toEqual(['music', 'click', 'next music', 'card']);
});
