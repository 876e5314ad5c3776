import { openCredentials } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { toolController } from '#net/roomTree/toolController';
import { LoginManager, LoginType, UserData, UserType } from '#session/login/index';

await openCredentials();
GameConfig.value = 2;
GameConfig.srsReset();

const session = { LoginManager, LoginType, UserData, UserType, toolController };

declare global {
  interface Window {
    /** The client's session layer, for tests to drive. */
    session: typeof session;
  }
}

window.session = session;
