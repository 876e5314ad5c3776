import roomItem from './RoomItemDVSKScreen';
import { RoomsPage } from './RoomsPage';
import { roomList_DVSK } from './roomList_DVSK';

export default <RoomsPage view={roomList_DVSK} tile={roomItem} />;
