import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { fillPrivateRoom } from './privateRoom.fixture';

export default sample('42038/boxRoomResult', {
  before: () => fillPrivateRoom(),
  show: () => tell('boxRoomResult', 'showResult'),
});
