import { bundles } from 'virtual:bundles';
import { beforeEach } from 'vitest';
import '#lobby/base/identity/lobbyHeadController';
import { type MahjongClient, useMahjongClient } from '../client.fixture';

const { entries } = await bundles['42092']();

/** Gives each test a client whose table has all its real views. */
export function useRealViews(): { client: MahjongClient } {
  const test = useMahjongClient();
  beforeEach(() => {
    test.client.realViews = entries;
  });
  return test;
}
