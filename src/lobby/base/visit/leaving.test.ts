import { expect, it } from 'vitest';
import { enterScene } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { isOpen, play, until, useLobby } from '../../lobby.fixture';
import { enterLoadingScene, offerLogin } from './leaving';

const lobby = useLobby();

it('ends his links, so that he is told of no login elsewhere', async () => {
  expect(lobby.player.links.im).toBeDefined();
  enterLoadingScene();
  await until(() => !Object.keys(lobby.player.links).length);
});

it('offers the login to nobody who is there', async () => {
  enterLoadingScene();
  // He has tapped a game while the scene was on its way.
  offerLogin();
  await play(200);
  pfbm.releaseAll();
  enterScene('loading');
  await play(2500);
  expect(isOpen('messageBox1')).toBe(false);
});
