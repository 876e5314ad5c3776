import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { UserData } from '#session/userData';
import { tell, ui } from '../bus';
import { playerFrom } from '../table/PlayerData2';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';

/** How a private game has ended. Only here can another one be begun. */
export function openTotals(): void {
  const games = TableData2.getGameTimeInfo();
  // The last hand's end would open them once more.
  tell('aniLayer', 'stopShowDelay2TotalResult');
  if (games) ui.async().ui('totalResult').show().callFun('updatePlayerData', games).autoTop();
}

/** For a player who comes back to them. Of those who have left since, only the record still knows. */
export function resumeTotals(): void {
  const { numid = [], username = [] } = TableData2.getGameTimeInfo()?.GameTimeInfo.at(-1) ?? {};
  if (!numid.includes(Number(UserData.numid))) return;
  table.outcome.players = numid.map(
    (nNumberID, seat) =>
      table.seating.byNumid(nNumberID) ??
      playerFrom(new FW.msgPlayerData({ nNumberID, szNickname: username[seat] })),
  );
  openTotals();
}
