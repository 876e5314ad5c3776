/*
 * Checks which messages a page frame passes on and how it sandboxes a page of its own origin. No
 * page is loaded: a helper stubs the globals that the constructor uses, catches its message
 * listener and calls it by hand with chosen sources and origins.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { PageFrame } from './pageFrame';

afterEach(() => vi.unstubAllGlobals());

/** Opens a frame in a page of "https://hall.test" and answers what it accepts of the given messages. */
function accepted(address: string, messages: { from: 'frame' | 'other'; origin: string }[]) {
  const frame = { contentWindow: {}, style: {}, setAttribute: vi.fn(), addEventListener() {}, src: '' };
  let hear: (event: unknown) => void = () => {};
  vi.stubGlobal('location', { origin: 'https://hall.test' });
  vi.stubGlobal('document', { createElement: () => frame, body: { append() {} } });
  vi.stubGlobal('addEventListener', (_: string, fn: typeof hear) => {
    hear = fn;
  });
  const heard: unknown[] = [];
  new PageFrame(new URL(address), { loaded() {}, message: data => heard.push(data) });
  // Each message carries its index as data, so a result of [0] means that the first alone was
  // passed on.
  messages.forEach(({ from, origin }, data) => {
    hear({ source: from === 'frame' ? frame.contentWindow : {}, origin, data });
  });
  return { heard, sandbox: frame.setAttribute.mock.calls[0][1] as string };
}

it('hears only its own frame, and only while that shows the expected origin', () => {
  const { heard } = accepted('https://game.test/play?sid=1', [
    { from: 'frame', origin: 'https://game.test' },
    { from: 'other', origin: 'https://game.test' },
    { from: 'frame', origin: 'https://evil.test' },
    { from: 'frame', origin: 'null' },
  ]);
  expect(heard).toEqual([0]);
});

it('keeps a page of our own server away from our storage and our page', () => {
  const { heard, sandbox } = accepted('https://hall.test/clause.html', [
    { from: 'frame', origin: 'null' },
    { from: 'frame', origin: 'https://hall.test' },
  ]);
  // Without its own origin a sandboxed page reports the text "null", so here that is accepted and
  // the hall's real origin is refused.
  expect(heard).toEqual([0]);
  expect(sandbox).not.toContain('allow-same-origin');
});
