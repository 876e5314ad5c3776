/*
 * Supplies `RoomsPage` with the DVSK view and a tile, without `backdrop` or `shine`.
 */
import { RoomsPage, roomList_DVSK } from '#lobby/rooms/list/index';
import roomItem from './roomItem';

export default <RoomsPage view={roomList_DVSK} tile={roomItem} />;
