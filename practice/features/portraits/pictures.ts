import { randomUUID } from 'node:crypto';
import type { Player } from '../../gateway/Player';
import { passingStateOf, stateOf } from '../../gateway/stateOf';
import type { World } from '../../gateway/World';
import { Content, type HttpRequest } from '../../serveHttp';

const LARGEST_PHOTO = 2 * 1024 * 1024;

const firstBytes = { 'image/png': '89504e470d0a1a0a', 'image/jpeg': 'ffd8ff' };

/** Nothing for bytes that are no PNG or JPEG, or too many. */
export function photoIn(bytes: Buffer): Content | undefined {
  const start = bytes.toString('hex', 0, 8);
  const [type] = Object.entries(firstBytes).find(([, mark]) => start.startsWith(mark)) ?? [];
  return type && bytes.length <= LARGEST_PHOTO ? new Content(type, bytes) : undefined;
}

/** Photos and drafts, by name. They end with the servers. */
const picturesOf = passingStateOf((_: World) => new Map<string, Content>());

/** The one picture of a player that outlasts a restart. */
const portraitOf = stateOf('portrait', (_: Player) => ({ name: '', type: '', body: '' }));

export function pictureNamed(name: string, world: World): Content | undefined {
  const kept = world.players.all
    .filter(player => player.portraitUrl)
    .map(portraitOf)
    .find(portrait => portrait.name === name);
  return kept ? new Content(kept.type, kept.body) : picturesOf(world).get(name);
}

/** Makes one of the pictures that were drawn for him his portrait, in the place of the last. */
export function keepPortrait(player: Player, address: string): void {
  const name = new URL(address).searchParams.get('name') ?? '';
  const { type, body } = picturesOf(player.world).get(name)!;
  Object.assign(portraitOf(player), { name, type, body: String(body) });
  player.portraitUrl = address;
}

/** Answers the picture's address. Whoever knows its name can see it, so that stands in the query, which logs drop. */
export function publish(picture: Content, world: World, { headers }: HttpRequest): string {
  const name = randomUUID();
  picturesOf(world).set(name, picture);
  return `http://${headers.host}/sd/picture?name=${name}`;
}
