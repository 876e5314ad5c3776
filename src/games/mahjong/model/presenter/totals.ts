import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { hideLayer } from '#games/common/model/layers';
import { isReplay } from '#games/common/model/replay/isReplay';
import { UserData } from '#session/userData';
import { tell, ui } from '../bus';
import { keepClosedRoom } from '../records/recordController2';
import { playerFrom } from '../table/PlayerData2';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';

/** How a private game has ended. Only here can another one be begun. */
export function openTotals(): void {
  const games = TableData2.getGameTimeInfo();
  // The last hand's end would open them once more.
  tell('aniLayer', 'stopShowDelay2TotalResult');
  if (!games) return;
  const chain = ui.async().ui('totalResult').show().callFun('updatePlayerData', games).autoTop();
  // From there the hand can be watched again.
  if (isReplay()) chain.ui('fupanPanel').autoTop();
}

/** Without a hand's end: after a vote, or for a player who comes back. Who has left since is only in the record. */
export function resumeTotals(): void {
  const { numid = [], username = [] } = TableData2.getGameTimeInfo()?.GameTimeInfo.at(-1) ?? {};
  if (!numid.includes(Number(UserData.numid))) return;
  keepClosedRoom();
  table.outcome.players = numid.map(
    (nNumberID, seat) =>
      table.seating.byNumid(nNumberID) ??
      playerFrom(new FW.msgPlayerData({ nNumberID, szNickname: username[seat] })),
  );
  // The last hand's end may still be on the screen.
  tell('aniLayer', 'clear');
  hideLayer('resultLayer');
  openTotals();
}
