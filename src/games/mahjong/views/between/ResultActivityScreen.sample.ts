import { sample } from '#gallery/sample';

export default sample('42092/resultActivity');
