import { sample } from '#gallery/sample';
import { PACK } from '../../model/rules/cardCode';
import { table } from '../../model/table/table';
import { emptyTable } from '../table.fixture';
import { SpecfLayer } from './SpecfLayer';

export default sample('42038/specfLayer', {
  before() {
    table.hand.specfAllCards = [...PACK, ...PACK];
    return emptyTable;
  },
  show({ view }) {
    for (const card of PACK.filter(id => id % 3 === 0)) view(SpecfLayer).onBtnClickCardCB(null, card);
  },
});
