import { expect, it } from 'vitest';
import type { Prefab } from '#engine';
import type { UIName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { screens } from '../../../assets/hall/screens';
import { play, textsIn, ui, useLobby } from '../lobby.fixture';
import { linkWatch } from './scene/linkWatch';

const loaded = Object.entries(screens).map(async ([path, load]) => {
  const found = (await load()) as Prefab | { default: Prefab };
  return [path.split('/').at(-1), 'default' in found ? found.default : found];
});
const all: Record<UIName, Prefab> = Object.fromEntries(await Promise.all(loaded));

const lobby = useLobby(all);

/** How much a screen says, once the servers have answered. */
async function wordsOn(screen: UIName, opened = async () => {}): Promise<number> {
  pfbm.async().ui(screen).show().playAnimation().autoTop();
  await opened();
  await play(2500);
  const words = ui(screen)?.isValid ? textsIn(screen).length : 0;
  pfbm.releaseAll();
  await play(100);
  return words;
}

/** What a screen has asked by now goes unanswered. */
async function loseLink(): Promise<void> {
  lobby.world.intercept = () => true;
  await play(600);
  lobby.world.intercept = () => false;
  lobby.player.links.lobby!.drop();
}

it('fills every screen, also when the link is lost as it opens', { timeout: 120_000 }, async () => {
  linkWatch.initReConnect(() => {});
  const empty: string[] = [];
  for (const screen of Object.keys(all) as UIName[]) {
    const found = await wordsOn(screen, loseLink);
    if (found < (await wordsOn(screen))) empty.push(screen);
  }
  expect(empty).toEqual([]);
});
