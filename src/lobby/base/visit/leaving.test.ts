import { expect, it } from 'vitest';
import { until, useLobby } from '../../lobby.fixture';
import { enterLoadingScene } from './leaving';

const lobby = useLobby();

it('ends his links, so that he is told of no login elsewhere', async () => {
  expect(lobby.player.links.im).toBeDefined();
  enterLoadingScene();
  await until(() => !Object.keys(lobby.player.links).length);
});
