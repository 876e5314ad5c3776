import { expect, it } from 'vitest';
import * as read from '#framework/format/read';
import { signUrl } from '#framework/util/signedQuery';
import type { HttpRequest } from '../../serveHttp';
import { reply } from '../scripts';
import { ssidOf } from '../ssidOf.fixture';
import { testWorld } from '../world.fixture';
import { accepted, forPlayer, forPlayerByArgs } from './forPlayer';

it.each([
  ['param', forPlayer],
  ['args', forPlayerByArgs],
] as const)('takes the signed query as "%s", and under no other name', (name, page) => {
  const world = testWorld();
  const ssid = ssidOf(world.players.known('a'));
  const codes = [name, name === 'args' ? 'param' : 'args'].map(field =>
    page(() => accepted())(new URLSearchParams(signUrl({ ssid }, 1, field)), world, {} as HttpRequest),
  );
  expect(codes).toMatchObject([{ code: 0 }, { code: 1 }]);
});

it("has the compiler hold an answer to its reader's fields", () => {
  const readGift = read.record({ count: read.number, name: read.maybe(read.text) });
  expect(accepted<typeof readGift>({ count: 3 })).toEqual({ code: 0, data: { count: 3 }, message: '' });
  // @ts-expect-error: renamed
  accepted<typeof readGift>({ amount: 3 });
  // @ts-expect-error: unknown to the reader
  reply<typeof readGift>('respGift', { count: 3, title: '礼包' });
  // @ts-expect-error: no reader
  accepted({ count: 3 });
  // @ts-expect-error: no reader
  reply('respGift', { count: 3 });
});
