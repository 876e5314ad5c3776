import { join } from 'node:path';
import { expect, it } from 'vitest';
import { testFolder } from '../../folder.fixture';
import { testWorld } from '../../gateway/world.fixture';
import { keepWorld, restoreWorld } from '../../gateway/worldFile';
import { Content, type HttpRequest } from '../../serveHttp';
import { keepPortrait, pictureNamed, publish } from './pictures';

it("brings a player's latest portrait over a restart, and no other picture", () => {
  const file = join(testFolder(), 'world.json');
  const [before, after] = [testWorld(), testWorld()];
  const player = before.players.known('device');
  const request = { headers: { host: 'web' } } as HttpRequest;
  const addresses = ['old', 'worn', 'draft'].map(body =>
    publish(new Content('image/svg+xml', body), before, request),
  );
  for (const address of addresses.slice(0, 2)) keepPortrait(player, address);
  keepWorld(before, file)();

  restoreWorld(after, file);
  expect(after.players.known('device').portraitUrl).toBe(addresses[1]);
  const bodies = addresses.map(address => pictureNamed(address.split('=')[1], after)?.body);
  expect(bodies).toEqual([undefined, 'worn', undefined]);
});
