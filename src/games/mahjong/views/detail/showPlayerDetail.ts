import { tell, ui } from '../../model/bus';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { TableData2 } from '../../model/table/TableData2';

/** Opens the popup of a local seat. Both its player and the own one must be seated. */
export function showPlayerDetail(local: number): void {
  if (![local, OWN_LOCAL_SEAT].every(TableData2.getPlayerByLocalSeat)) return;
  ui.async()
    .ui('playerInfoNewLayer')
    .show(() => tell('playerInfoNewLayer', 'showSelf', local))
    .autoTop();
}
