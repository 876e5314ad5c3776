import { sample } from '#gallery/sample';
import { ClauseLayer } from './clauseLayer';

export default sample('clauseLayer', {
  show: ({ view }) => view(ClauseLayer).setData(1),
});
