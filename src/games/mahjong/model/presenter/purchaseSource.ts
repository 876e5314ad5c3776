import { ChargeSourceUtil } from '#framework/config/chargeSource';
import { RoomData } from '#session/rooms/index';
import { TableData2 } from '../table/TableData2';

/** Purchases are reported with the room's level, and with whether a hand was running. */
export function setPurchaseSource(source: number): void {
  const { gameid, hardware_flag: level = 0 } = RoomData.getJoinRoomData();
  if (gameid === undefined || TableData2.isFupanMode()) return;
  ChargeSourceUtil.setProductSourceByGameid(RoomData.getCurGameId(), source + level);
}
