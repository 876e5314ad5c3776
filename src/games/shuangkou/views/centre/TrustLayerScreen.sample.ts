import { sample } from '#gallery/sample';
import { showTrust } from '../../model/presenter/play';
import { OWN_SEAT, PARTNER_SEAT } from '../../model/table/Seating';
import { table } from '../../model/table/table';
import { showMidHand } from '../scene/shownTable.fixture';
import { emptyTable, fillTable } from '../table.fixture';
import { TrustLayer } from './TrustLayer';

export default sample('42038/trustLayer', {
  before: fillTable,
  show: ({ view }) => view(TrustLayer).playBotAni(),
});

export const autoPlay = sample('42038/42038', {
  before: () => emptyTable,
  async show(stage) {
    await showMidHand(stage, () => Object.assign(table.hand.power, { powerSeat: PARTNER_SEAT }));
    showTrust(OWN_SEAT, true);
  },
});
