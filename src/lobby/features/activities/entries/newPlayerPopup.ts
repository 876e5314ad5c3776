import { getPreSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { Format } from '#framework/format/format';
import { storedRecord, storeRecord } from '#framework/util/jsonRecord';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';

// The popup for new players opens in any case the first time on a device, and once a day after a game.

const AFTER_GAME = 'NewPlayerAwardFirstBack';
const ON_DEVICE = 'NewPlayerAward_FirstPop';

/** Whether the player comes back from a game, for the first time today or again. */
export function noteReturn(): 'first' | 'again' | null {
  const before = getPreSceneName();
  if (before === SceneName.loading || before === SceneName.hall) return null;
  if (Format.isSameDay(readLocalDataByNumid(UserData.numid, AFTER_GAME, 0), Date.now())) return 'again';
  saveLocalDataByNumid(UserData.numid, AFTER_GAME, Date.now());
  return 'first';
}

export function isFirstOnDevice(): boolean {
  if (storedRecord(ON_DEVICE)?.isFrist) return false;
  storeRecord(ON_DEVICE, { isFrist: true });
  return true;
}
