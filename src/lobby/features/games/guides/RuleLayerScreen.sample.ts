import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';

export default sample('ruleLayer', { before: fillRooms });
