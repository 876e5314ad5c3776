import { HallData } from '#lobby/base/data/hallData';
import { RoomData } from '#session/rooms/index';
import { ticketConfig } from '../../../../../practice/features/activities/tickets/config';

/** The player has joined a room where the activity runs: five hands bring ten coupons. Gives its undo. */
export function joinTicketRoom(): () => void {
  HallData.setTicketActConfig(ticketConfig);
  HallData.setExchangeShowVisivle(true);
  RoomData.setCurGameId(42038);
  RoomData.setJoinRoomData({ gameid: 42038, roomid: 4102, appid: 4102, mode: 0, hardware_flag: 2 });
  return () => {
    HallData.setTicketActConfig({});
    RoomData.setJoinRoomData();
  };
}
