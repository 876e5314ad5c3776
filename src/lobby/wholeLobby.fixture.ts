import { bundles } from 'virtual:bundles';
import { beforeEach } from 'vitest';
import { testBundle } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { useLobby } from './lobby.fixture';

const [hall, login] = await Promise.all([bundles.hall(), bundles.loadingUI()]);

/** A lobby as `useLobby` makes it, with all of its screens. */
export function useWholeLobby(): ReturnType<typeof useLobby> {
  const lobby = useLobby();
  beforeEach(() => {
    testBundle('loadingUI', login.entries);
    testBundle('hall', hall.entries);
    pfbm.findPrefabName();
  });
  return lobby;
}
