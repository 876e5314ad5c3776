import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';

/** How a tile is discarded. With `single` the mouse raises it by passing over it, so that one click is enough. */
export const CLICKS = { single: 0, double: 1 };

const KEY = 'outCardType';

/** Only the desktop shell has the choice: a finger cannot pass over a tile. */
export const outCardType = (): number =>
  protocolManager.desktopShell
    ? Number(readLocalDataByNumid(UserData.numid, KEY, CLICKS.single))
    : CLICKS.double;

export const storeOutCardType = (clicks: number): void => saveLocalDataByNumid(UserData.numid, KEY, clicks);
