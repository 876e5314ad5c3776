import { request } from 'node:http';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { expect, it, onTestFinished } from 'vitest';
import { testFolder } from '../../../folder.fixture';
import { Store } from '../../../gateway/store/Store';
import { startWeb } from '../../../gateway/web/startWeb';
import { testWorld } from '../../../gateway/world.fixture';
import { Content } from '../../../serveHttp';
import { portraits } from '.';
import { draftAt, keepPortrait, pictureNamed, publishDraft, publishPhoto } from './pictures';

const picture = (body: string) => new Content('image/svg+xml', body);

it("brings a player's latest portrait over a restart, and no other picture", () => {
  const file = join(testFolder(), 'world.db');
  const before = testWorld({ store: new Store(file) });
  before.webUrl = 'http://web';
  const player = before.players.known('device');
  const addresses = ['old', 'worn', 'draft'].map(body => publishDraft(picture(body), player));
  for (const address of addresses.slice(0, 2)) keepPortrait(player, address, draftAt(address, before)!);
  before.store.close();

  const after = testWorld({ store: new Store(file) });
  expect(after.players.known('device').portraitUrl).toBe(addresses[1]);
  const bodies = addresses.map(address => pictureNamed(address.split('=')[1], after)?.body);
  expect(bodies).toEqual([undefined, 'worn', undefined]);
});

it('forgets old photos, and keeps what is drawn for a player', () => {
  const world = testWorld();
  world.webUrl = 'http://web';
  const draft = publishDraft(picture('draft'), world.players.known('device'));
  const photos = Array.from({ length: 50 }, (_, i) => publishPhoto(picture(String(i)), world));
  const isThere = (address: string) => !!pictureNamed(address.split('=')[1], world);
  expect([draft, photos[0], photos[49]].map(isThere)).toEqual([true, false, true]);
  expect(photos.filter(isThere)).toHaveLength(20);
});

it('names its own address, whatever the request says', async () => {
  const world = testWorld();
  const web = await startWeb([portraits.pages!], world);
  onTestFinished(web.close);
  world.webUrl = web.url;
  const png = Buffer.from('89504e470d0a1a0a', 'hex');
  const answer = await new Promise<string>(done => {
    const upload = request(`${web.url}/sd/upload`, { method: 'POST', headers: { host: 'evil.example' } });
    upload.on('response', response => text(response).then(done)).end(png);
  });
  const { url } = JSON.parse(answer).data;
  expect(Buffer.from(await (await fetch(url)).arrayBuffer())).toEqual(png);
});
