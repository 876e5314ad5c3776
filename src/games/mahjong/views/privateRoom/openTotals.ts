import { ui } from '../../model/bus';
import { TableData2 } from '../../model/table/TableData2';

export function openTotals(): void {
  const games = TableData2.getGameTimeInfo();
  if (games) ui.async().ui('totalResult').show().callFun('updatePlayerData', games).autoTop();
}
