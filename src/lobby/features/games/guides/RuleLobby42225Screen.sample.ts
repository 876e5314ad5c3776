import { sample } from '#gallery/sample';

export default sample('ruleLobby_42225');
