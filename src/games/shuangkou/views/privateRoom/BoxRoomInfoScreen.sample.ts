import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { fillPrivateRoom } from './privateRoom.fixture';

export default sample('42038/boxRoomInfo', {
  before: () => fillPrivateRoom(3),
  async show({ tap }) {
    tell('boxRoomInfo', 'gameConfig');
    tell('boxRoomInfo', 'setVoteInfo', true);
    await tap('btnRule');
  },
});
