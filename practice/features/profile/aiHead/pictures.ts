import { randomUUID } from 'node:crypto';
import type { Player } from '../../../gateway/Player';
import { passingStateOf, stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { keepNewest } from '../../../keepNewest';
import { Content } from '../../../serveHttp';

const LARGEST_PHOTO = 2 * 1024 * 1024;

const firstBytes = { 'image/png': '89504e470d0a1a0a', 'image/jpeg': 'ffd8ff' };

/** Nothing for bytes that are no PNG or JPEG, or too many. */
export function photoIn(bytes: Buffer): Content | undefined {
  const start = bytes.toString('hex', 0, 8);
  const [type] = Object.entries(firstBytes).find(([, mark]) => start.startsWith(mark)) ?? [];
  return type && bytes.length <= LARGEST_PHOTO ? new Content(type, bytes) : undefined;
}

type Pictures = Map<string, Content>;

/** Anybody can upload a photo, and needs it only until he has cut it to his head. */
const MOST_PHOTOS = 20;
/** In all: those of the last generations of twenty players, each of which may fail and leave him the one before. */
const MOST_DRAFTS = 120;

// By name, the oldest first. They end with the servers.
const photosOf = passingStateOf((_: World): Pictures => new Map());
const draftsOf = passingStateOf((_: World): Pictures => new Map());

// Two pictures of a player outlast a restart: his portrait, and the one that is to become it.
const none = { name: '', type: '', body: '' };
const portraitOf = stateOf('portrait', (_: Player) => ({ ...none }));
const candidateOf = stateOf('portraitCandidate', (_: Player) => ({ ...none, address: '' }));

/** The name of a picture that was drawn for a player begins with his number. */
export function pictureNamed(name: string, world: World): Content | undefined {
  const player = world.players.numbered(Number.parseInt(name, 10));
  const kept = player && [portraitOf(player), candidateOf(player)].find(picture => picture.name === name);
  return kept ? new Content(kept.type, kept.body) : (photosOf(world).get(name) ?? draftsOf(world).get(name));
}

const nameIn = (address: string): string => new URL(address).searchParams.get('name') ?? '';

export const candidateAddress = (player: Player): string =>
  player.world.currentUrl(candidateOf(player).address);

/** Keeps one of the pictures that were drawn for him. False when it is there no more. */
export function keepCandidate(player: Player, address: string): boolean {
  const name = nameIn(address);
  const draft = draftsOf(player.world).get(name);
  if (draft)
    Object.assign(candidateOf(player), { name, address, type: draft.type, body: String(draft.body) });
  return !!draft;
}

/** The picture takes the place of his last portrait. */
export function wearCandidate(player: Player): void {
  const { address, ...picture } = candidateOf(player);
  Object.assign(portraitOf(player), picture);
  player.portraitUrl = address;
  Object.assign(candidateOf(player), none);
}

// These answer the picture's address. Whoever knows its name can see it, so that stands in the query, which logs drop.

export const publishPhoto = (photo: Content, world: World): string =>
  publish(photo, photosOf(world), MOST_PHOTOS, world);

export const publishDraft = (draft: Content, player: Player): string =>
  publish(draft, draftsOf(player.world), MOST_DRAFTS, player.world, `${player.numid}-`);

function publish(picture: Content, pictures: Pictures, most: number, { webUrl }: World, owner = ''): string {
  const name = owner + randomUUID();
  pictures.set(name, picture);
  keepNewest(pictures, most);
  return `${webUrl}/sd/picture?name=${name}`;
}
