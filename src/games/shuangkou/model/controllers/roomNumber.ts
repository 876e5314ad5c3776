import { prefixInteger } from '#framework/format/prefixInteger';
import { RoomData } from '#session/rooms/index';
import { TableData } from '../table/TableData';

/** What friends type to join this private room. A player who has come back to his seat knows it from the rules only. */
export function roomNumber(): string {
  const password = RoomData.getPassword();
  if (!password) return TableData.getGameConfig().strBoxRoomCode ?? '';
  return prefixInteger(RoomData.getBoxRoomIndex() ?? 0, 2) + prefixInteger(TableData.tableID, 3) + password;
}
