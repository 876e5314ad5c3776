import { sample } from '#gallery/sample';
import { listThrownProps } from '../../model/presenter/props';
import { TableData } from '../../model/table/TableData';
import { table } from '../../model/table/table';
import { headSpots } from '../spots';
import { fillTable } from '../table.fixture';
import { PlayerInfoPanel } from './PlayerInfoPanel';

export default sample('42038/playerInfoPanel', {
  before: fillTable,
  show({ view }) {
    listThrownProps();
    TableData.getProps()[4].count = 3;
    TableData.getPlayerByLocalSeat(3).gameMoney = 413_200;
    headSpots.note(3, { x: -592, y: 92 });
    table.lasting.bAuditionRoom = true;
    view(PlayerInfoPanel).showSelf(3);
  },
});
