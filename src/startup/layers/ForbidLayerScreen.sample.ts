import { sample } from '#gallery/sample';

export default sample('forbidLayer');
