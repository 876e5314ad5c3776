import { request } from 'node:http';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { expect, it, onTestFinished } from 'vitest';
import { Work } from '#lobby/features/profile/aiHead/work';
import { testFolder } from '../../../folder.fixture';
import { ManualClock } from '../../../gateway/clock';
import { Store } from '../../../gateway/store/Store';
import { startWeb } from '../../../gateway/web/startWeb';
import { testWorld } from '../../../gateway/world.fixture';
import { Content } from '../../../serveHttp';
import { mailsOf } from '../mail/mailbox';
import { portraits } from '.';
import { pictureNamed, publishDraft, publishPhoto } from './pictures';
import { generate, information, review } from './studio';

const picture = (body: string) => new Content('image/svg+xml', body);

/** A start of the servers, with the clock set forward, and at another address. */
function startAfter(seconds: number, file: string) {
  const clock = new ManualClock(1_750_000_000 + seconds);
  const world = testWorld({ clock, store: new Store(file) });
  world.webUrl = `http://web${seconds}`;
  portraits.start!(world);
  return { clock, world, player: world.players.known('device') };
}

it('ends a review that was paid, and keeps the portrait, however often the servers start', () => {
  const file = join(testFolder(), 'world.db');
  const first = startAfter(0, file);
  const addresses = ['worn', 'left'].map(body => publishDraft(picture(body), first.player));
  generate(first.player, 1, () => addresses);
  first.clock.advance(4);
  expect(review(first.player, addresses[0]).code).toBe(0);
  first.world.store.close();

  const second = startAfter(5, file);
  expect(information(second.player).data).toMatchObject({
    state: Work.review,
    imageurls: [addresses[0].replace('web0', 'web5')],
    reviewid: 0,
  });
  second.world.store.close();

  for (const later of [60, 120]) {
    const { clock, world, player } = startAfter(later, file);
    clock.advance(0);
    expect([player.headid, player.portraitUrl, mailsOf(player).length]).toEqual([5002, addresses[0], 1]);
    const bodies = addresses.map(address => pictureNamed(address.split('=')[1], world)?.body);
    expect(bodies).toEqual(['worn', undefined]);
    world.store.close();
  }
});

it('takes no attempt for portraits that the end of the servers has cut off', () => {
  const file = join(testFolder(), 'world.db');
  const left = ({ player }: ReturnType<typeof startAfter>) => information(player).data?.applyleft;
  const first = startAfter(0, file);
  generate(first.player, 1, () => []);
  expect(left(first)).toBe(2);
  first.world.store.close();
  expect(left(startAfter(60, file))).toBe(3);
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
