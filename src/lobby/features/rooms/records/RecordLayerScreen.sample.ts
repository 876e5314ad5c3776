import { fillRecords } from '#gallery/records';
import { sample } from '#gallery/sample';

export default sample('recordLayer', { before: fillRecords });
