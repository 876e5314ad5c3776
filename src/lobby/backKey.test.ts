import { bundles } from 'virtual:bundles';
import { expect, it } from 'vitest';
import { testBundle } from '#engine/testing';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { Closable } from '#framework/views/closable';
import { screens } from '../../assets/hall/screens';
import { play, useLobby } from './lobby.fixture';

const hall = await bundles.hall();
useLobby();

/** Some screens bring another one along. */
const PRESSES = 3;

it('closes every screen as its ✕ does, so that it opens anew', async () => {
  const [ended, stayed]: string[][] = [[], []];
  testBundle('hall', hall.entries);
  pfbm.findPrefabName();
  for (const path of Object.keys(screens)) {
    const name = outsideName(path.slice(path.lastIndexOf('/') + 1));
    pfbm.async().ui(name).show().autoTop();
    await play(100);
    if (!pfbm.instance(name)?.getComponent(Closable)) continue;
    for (let i = 0; i < PRESSES; i++) {
      pfbm.async().hideTopPfb();
      await play(50);
    }
    (pfbm.instance(name) ? stayed : ended).push(name);
  }
  // The draw of the day has to be taken, the others keep their state.
  const kept = ['moreGameList', 'gameH599001', 'roomList', 'StoreSimpleLayer', 'loginLuckAward'];
  expect(stayed).toEqual([...kept, 'historyRankLayer']);
  expect(ended.length).toBeGreaterThan(90);
  expect(ended).toEqual(expect.arrayContaining(['vipInfo', 'dailySignIn', 'createBoxRoom', 'roleLayer']));
});
