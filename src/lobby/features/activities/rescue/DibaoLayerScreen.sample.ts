import { sample } from '#gallery/sample';
import { DibaoLayer } from './dibaoLayer';

export default sample('dibaoLayer', {
  show: ({ view }) => view(DibaoLayer).updateDiBaoInfo({ lv: 0, award: 3000, awardNext: 5000 }),
});
