import { sample } from '#gallery/sample';

export default sample('autoPopMail');
