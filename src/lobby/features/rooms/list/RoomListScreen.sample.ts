import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { RoomListView } from './roomListView';

export default sample('roomList', {
  before: fillRooms,
  show: ({ view }) => view(RoomListView).setRoomItemInfo(0),
});
