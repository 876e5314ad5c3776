import { readLocalDataByNumid } from '#framework/util/playerRecords';
import type { JoinRecord } from '#session/rooms/index';
import { UserData } from '#session/userData';

/** The player's last join on this device, which outlives the run. */
export const lastJoin = (): JoinRecord | undefined =>
  readLocalDataByNumid(UserData.numid, 'LastJoinRoomData');
