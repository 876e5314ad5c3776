import { sample } from '#gallery/sample';
import { AwardBox } from './awardBox';

export default sample('awardBox', {
  show: ({ view }) => view(AwardBox).onUpdateData({ gold: 8000, zuanshi: 20, 120265: 2 }),
});
