import { sample } from '#gallery/sample';

export default sample('42038/resultActivity');
