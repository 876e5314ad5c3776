import { ui } from '../../model/bus';
import { TableData } from '../../model/table/TableData';

/** Opens the popup of a local seat, unless that is empty. Each seat has its own. */
export function showPlayerDetail(seat: number): void {
  if (!TableData.getPlayerByLocalSeat(seat).isVaildPlayer()) return;
  ui.async().ui('playerInfoPanel', seat).show().autoTop().callFun(['playerInfoPanel'], 'showSelf', seat);
}
