import { serveHttp } from '../../serveHttp';
import type { World } from '../World';
import { accounts } from './accounts';
import { activities } from './activities';
import { identity } from './identity';
import { onlineCounts } from './onlineCounts';
import { realName } from './realName';
import { varnak } from './varnak';

/** What stands at an address. It gets the fields of the address, or those of a form that was sent. */
export type Page = (query: URLSearchParams, world: World) => string | object;

/** By method and path. Every feature has a file of its own here. */
const pages: Readonly<Record<string, Page>> = {
  ...accounts,
  ...activities,
  ...identity,
  ...onlineCounts,
  ...realName,
  ...varnak,
};

/** Starts the web services beside the gateways. */
export const startWeb = (world: World, port?: number) =>
  serveHttp(({ body, method, path, query }) => {
    return pages[`${method} ${path}`]?.(body ? new URLSearchParams(body) : query, world);
  }, port);
