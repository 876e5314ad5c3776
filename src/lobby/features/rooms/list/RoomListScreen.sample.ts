import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { HallData } from '#lobby/base/data/hallData';
import { RoomListView } from './roomListView';

const roomsOf = (gameId: number) =>
  sample('roomList', {
    before: fillRooms,
    show: ({ view }) => view(RoomListView).setRoomItemInfo(HallData.placeOfGame(gameId)),
  });

export default roomsOf(42061);
/** One tile leads to another game. */
export const seven = roomsOf(42038);
/** Rooms that count for contests, and one with a tag. */
export const contests = roomsOf(42059);
