/*
 * Checks how importChunk fetches files before it runs an import: a silent connection is retried, a
 * lasting silence or a bad answer rejects, and some answers mark the page outdated. A stubbed
 * `fetch` plays the server, and fake timers stand in for the waiting.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { importChunk, page } from './importChunk';

const AT = 'https://game.example/code/';
const code = () => new Response('export {}');
/** Its connection dies before anything has come, or on the way. */
const silent = (_: string, { signal }: RequestInit) =>
  new Promise<Response>((_, fail) => signal!.addEventListener('abort', () => fail(signal!.reason)));
const broken = async (_: string, { signal }: RequestInit) =>
  new Response(
    new ReadableStream({
      start(body) {
        // One byte restarts the silence timer, so this dies while the body is read, not before the
        // answer.
        body.enqueue(Uint8Array.of(1));
        signal!.addEventListener('abort', () => body.error(signal!.reason));
      },
    }),
  );

const fetched = vi.fn<(address: string, options: RequestInit) => Promise<Response>>();
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', fetched.mockReset());
  // With no preload links or scripts on the page, no file counts as already there, so each goes
  // through `fetch`.
  vi.stubGlobal('document', { querySelectorAll: () => [], scripts: [] });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['before anything has come', silent],
  ['on the way', broken],
])('fetches code again whose connection has died %s', async (name, dead) => {
  fetched.mockImplementationOnce(dead).mockImplementation(async () => code());
  // Each case needs its own file name, since an address that has come once is not fetched again.
  const imported = importChunk(async () => 'a module', [`./${name}.js`], AT);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await imported).toBe('a module');
  expect([fetched.mock.calls.length, vi.getTimerCount()]).toEqual([2, 0]);
});

it('gives up after half a minute without a connection, and begins anew with the next tap', async () => {
  const run = vi.fn(async () => 'a module');
  const tap = () => importChunk(run, ['./late.js'], AT);
  fetched.mockImplementation(silent);
  // The expectation is attached before the clock moves, so the rejection is already handled when
  // it comes. Three tries of 10 seconds make the 30.
  const failed = expect(tap()).rejects.toThrow('late.js');
  await vi.advanceTimersByTimeAsync(30_000);
  await failed;
  expect(run).not.toHaveBeenCalled();
  fetched.mockImplementation(async () => code());
  expect(await tap()).toBe('a module');
});

it.each<[string, ResponseInit, boolean]>([
  ['the file is gone', { status: 404 }, true],
  ['the start page comes in its place', { headers: { 'content-type': 'text/html' } }, true],
  ['the server is busy', { status: 503, headers: { 'content-type': 'text/html' } }, false],
])('knows whether the page is outdated when %s', async (name, answer, isOutdated) => {
  // The flag is shared by the whole module and never reset there.
  page.isOutdated = false;
  fetched.mockImplementation(async () => new Response('', answer));
  const run = vi.fn();
  await expect(importChunk(run, [`./${name}.js`], AT)).rejects.toThrow('no code');
  expect([page.isOutdated, run.mock.calls]).toEqual([isOutdated, []]);
});
