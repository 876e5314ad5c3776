import { sample } from '#gallery/sample';
import { fillAudition } from '../audition.fixture';
import { HistoryRankLayer } from './historyRankLayer';

export default sample('historyRankLayer', {
  before: fillAudition,
  show: ({ view }) => view(HistoryRankLayer).onRestData(),
});
