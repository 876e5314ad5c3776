import { fillRooms } from '#gallery/rooms';
import { sample } from '#gallery/sample';

export default sample(['setCertificateLayer', 'setGamblingLayer', 'setGuardLayer', 'setVersionLayer'], {
  before: fillRooms,
});
