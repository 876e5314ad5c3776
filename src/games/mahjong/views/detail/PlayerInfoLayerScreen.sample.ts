import { sample } from '#gallery/sample';
import { playerData } from '../../model/script.fixture';
import { playerFrom } from '../../model/table/PlayerData2';
import { resetTable, table } from '../../model/table/table';
import { PlayerInfoLayer } from './PlayerInfoLayer';

export default sample('42092/playerInfoLayer', {
  before() {
    resetTable();
    table.seating.add(
      playerFrom(playerData(1, { szNickname: '小桥流水', nWin: 86, nLose: 71, nEscape: 2 })),
      false,
    );
    return resetTable;
  },
  show: ({ view }) => view(PlayerInfoLayer).hears().showPlayerInfo(2),
});
