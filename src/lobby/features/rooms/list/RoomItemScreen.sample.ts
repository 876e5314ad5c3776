import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';
import { RoomData } from '#session/rooms/index';
import { RoomTile } from './roomTile';

export default sample('roomItem', {
  before: fillRooms,
  show({ view }) {
    const [, room] = RoomData.getRoomInfo().info?.[42038]?.data ?? [];
    const tile = view(RoomTile);
    tile.setData({ ...room, tag: '翻财神' }, 0);
    tile.updatePeopleNum({ row: room.row, count: 1268, randCount: [0, 0] });
    tile.showAniNode(true);
  },
});
