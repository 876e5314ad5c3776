import { expect, it } from 'vitest';
import { enterScene } from '#engine/testing';
import { isOpen, play, until, useLobby } from '../../lobby.fixture';
import { enterLoadingScene, LOGIN_OFFER, offerLogin } from './leaving';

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
  enterScene('loading');
  await play(2500);
  expect(isOpen(LOGIN_OFFER)).toBe(false);
});
