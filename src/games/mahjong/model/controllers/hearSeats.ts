import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { UserData } from '#session/userData';
import { isSeat, OWN_LOCAL_SEAT } from '../config/seats';
import { NO_SEAT, newHand } from '../table/hand';
import { type PlayerData2, playerFrom } from '../table/PlayerData2';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';
import type { On, Raise } from './gameEvents';

export type SeatEvents = {
  tableData: [];
  gameEnding: [];
  playerGameInfo: [];
  playerData: [local: number, player: PlayerData2];
  playerDataEx: [local: number, player: PlayerData2];
  playerEnter: [local: number, player: PlayerData2];
  playerStart: [local: number, player: PlayerData2];
  /** He still has his seat. A private room that has lost its owner gives a cause. */
  playerLeave: [local: number, player: PlayerData2, cause: string];
  playerTimer: [local: number, seconds: number];
};

/** The table and its players. What is said of a player before his record has come is dropped. */
export function hearSeats(on: On, raise: Raise<SeatEvents>): void {
  on(FW.msgTableData, ({ nRoomID }) => {
    table.room.roomID = nRoomID;
    raise('tableData');
  });
  on(FW.msgStarted, () => {
    table.hand = newHand();
  });
  on(FW.msgEnding, () => raise('gameEnding'));
  on(FW.msgPlayerGameInfo, () => raise('playerGameInfo'));

  on(FW.msgPlayerData, message => {
    if (!isSeat(message.nSeat)) return;
    const player = playerFrom(message);
    const isSelf = player.numid === Number(UserData.numid);
    if (!player.isLooker) player.wxHeadUrl = table.seating.at(player.sitorder)?.wxHeadUrl ?? '';
    table.seating.add(player, isSelf);
    // At a private table the score is not gold, and in a replay it is the gold of another day.
    if (isSelf && !TableData2.getIsBoxMode() && !TableData2.isFupanMode()) UserData.sr = player.sr;
    raise('playerData', player.localSeat, player);
  });
  on(FW.msgPlayerDataEx, ({ nNumberID, nPlayState }) => {
    const player = table.seating.anybody(nNumberID);
    if (!player) return;
    player.playState = nPlayState;
    raise('playerDataEx', player.localSeat, player);
  });
  on(FW.msgPlayerEnter, ({ nNumberID }) => {
    const player = table.seating.anybody(nNumberID);
    if (!player) return;
    table.seating.noteEntry(nNumberID);
    raise('playerEnter', player.localSeat, player);
  });
  on(FW.msgPlayerStart, ({ nNumberID }) => {
    const player = table.seating.byNumid(nNumberID);
    if (!player) return;
    if (player.localSeat === OWN_LOCAL_SEAT) table.hand.startBy = 0;
    raise('playerStart', player.localSeat, player);
  });
  on(FW.msgPlayerLeave, ({ nNumberID, szCause }) => {
    const player = table.seating.byNumid(nNumberID);
    if (player) raise('playerLeave', player.localSeat, player, szCause);
  });
  on(FW.msgPlayerTimer, ({ nNumberID, nSecond }) => {
    const local = table.seating.byNumid(nNumberID)?.localSeat ?? NO_SEAT;
    if (local === OWN_LOCAL_SEAT) table.hand.startBy = Date.now() + nSecond * 1000;
    raise('playerTimer', local, nSecond);
  });
}
