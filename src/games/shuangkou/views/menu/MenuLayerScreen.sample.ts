import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { seatPlayers } from '../table.fixture';

export default sample('42038/menuLayer', {
  before: seatPlayers,
  show() {
    tell('menuLayer', 'showChangeBtn', true);
    tell('menuLayer', 'setUpRoomState', true);
  },
});
