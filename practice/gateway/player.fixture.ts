import { afterAll, beforeAll } from 'vitest';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { Srs } from '#framework/config/servers';
import { webSockets } from '#net/connection/linkSocket';
import { LoginType, UserType } from '#session/login/codes';
import { LoginManager } from '#session/login/LoginManager';
import { UserData } from '#session/userData';
import { features } from '../features';
import { openNodeWebSocket } from '../link/openNodeWebSocket';
import type { Player } from './Player';
import { type Gateway, startGateway } from './startGateway';
import type { WorldSetup } from './World';
import { testWorld } from './world.fixture';

/** Logs the client itself in as a guest, once for all tests of a file. */
export function useLoggedInPlayer(setup?: WorldSetup) {
  const manager = LoginManager.getInstance();
  const test = {} as { gateway: Gateway; player: Player };
  beforeAll(async () => {
    test.gateway = await startGateway(testWorld(setup), features);
    webSockets.open = openNodeWebSocket;
    GameConfig.value = 2;
    Srs.value = test.gateway.urls.lobby;
    deployment.operations = test.gateway.urls.web;
    const guest = { account: '', psw: '' };
    await new Promise(done => manager.login(LoginType.account, guest, done, UserType.identify));
    test.player = test.gateway.world.players.numbered(Number(UserData.numid))!;
  });
  afterAll(async () => {
    manager.connectClose();
    await test.gateway.close();
  });
  return test;
}
