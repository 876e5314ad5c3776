import { sample } from '#gallery/sample';

export default sample('changeName');
