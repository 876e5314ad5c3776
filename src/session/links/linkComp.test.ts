import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { Srs } from '#framework/config/servers';
import { connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { ImManager } from '../im/imModuleIndex';
import { atEachLogin } from '../login/atEachLogin';
import { endVisit } from '../visit';
import { silentSocket, standInLink } from './standInLink.fixture';

const im = ImManager.getInstance('im');
/** When the service was knocked at, in seconds. */
let knocks: number[];

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
  muteConsole();
  standInLink();
  knocks = [];
  webSockets.open = () => {
    const socket = silentSocket();
    knocks.push(Math.round(Date.now() / 1000));
    setTimeout(() => socket.onclose?.({}), 10);
    return socket;
  };
  Srs.imSrs = 'ws://im';
  im.connectIm();
});
afterEach(() => {
  im.closeIm();
  endVisit();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('knocks ever more seldom at a service that is down, and at once when the lobby has a new link', async () => {
  await vi.advanceTimersByTimeAsync(220_000);
  expect(knocks).toEqual([0, 3, 9, 21, 45, 93, 153, 213]);
  for (const begin of atEachLogin) begin();
  expect(knocks.at(-1)).toBe(220);
});

it('leaves a link alone that was closed', async () => {
  im.closeIm();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(knocks).toEqual([0]);
});

it('waits while the lobby may have lost its link, too', async () => {
  const doubt = vi.spyOn(connect.socket!, 'isInDoubt', 'get').mockReturnValue(true);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(knocks).toEqual([0]);
  doubt.mockReturnValue(false);
  await vi.advanceTimersByTimeAsync(5000);
  expect(knocks).toEqual([0, 21]);
});

it('leaves the lobby its gateway where there is no such service', () => {
  im.closeIm();
  Srs.imSrs = undefined;
  im.connectIm();
  expect(knocks).toEqual([0]);
});
