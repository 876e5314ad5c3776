import { randomUUID } from 'node:crypto';
import { passingStateOf } from '../../gateway/stateOf';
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

export const picturesOf = passingStateOf((_: World) => new Map<string, Content>());

/** Answers the picture's address. Whoever knows its name can see it, so that stands in the query, which logs drop. */
export function publish(picture: Content, world: World, { headers }: HttpRequest): string {
  const name = randomUUID();
  picturesOf(world).set(name, picture);
  return `http://${headers.host}/sd/picture?name=${name}`;
}
