import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';

export default sample('createBoxRoom', { before: fillRooms });
