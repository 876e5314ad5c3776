import { afterAll, beforeAll } from 'vitest';
import type { WorldSetup } from '../practice/gateway/World';
import { testWorld } from '../practice/gateway/world.fixture';
import { settingsFor, startServers } from '../practice/startServers';

type Servers = Awaited<ReturnType<typeof startServers>>;

const servers = {} as Servers;

/**
 * Gives the tests of a file local servers of their own, which tell what they were asked and fail when a test wants
 * it. They take free ports, so that files run side by side, and beside `npm start`. No popup opens by itself,
 * unless the setup has `options: { popups: true }`.
 */
export function useServers(setup?: WorldSetup): Servers {
  beforeAll(async () => void Object.assign(servers, await startServers(testWorld(setup), true)));
  afterAll(() => servers.close?.());
  return servers;
}

/** The settings of a page that uses them, or nothing where a file does without. */
export const pageSettings = () => (servers.urls ? settingsFor(servers.urls) : undefined);
