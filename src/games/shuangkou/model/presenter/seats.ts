import { GlobalData } from '#framework/config/globalData';
import type { MsgHandlers } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { countDownToLobby } from '#games/common/model/closingRoom';
import type { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { openLayer } from '#games/common/model/layers';
import type { FrameEvents } from '#games/common/model/link/FrameChannel';
import type { GameProtocol } from '#net/game/GameProtocol';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { tell } from '../bus';
import { currentGameId, isBoxMode, isLineUp } from '../controllers/currentRoom';
import { gameController } from '../controllers/gameController';
import { type TableEvents, tableController } from '../controllers/tableController';
import { ENUM_GAME_STEP, ENUM_PLAYER_STATE } from '../gameDefine';
import { type PlayerData, userIdOf } from '../table/PlayerData';
import { NO_SEAT, OWN_SEAT, SEATS } from '../table/Seating';
import { TableData } from '../table/TableData';
import { table, takeFreeSeat } from '../table/table';
import { hideCutButton } from './notices';
import { showTrust } from './play';

const SEAT_VIEWS = ['playerPanel', 'playerInfo'] as const;

/** Players come, get ready and go. */
export const seatEvents: MsgHandlers<FrameEvents & TableEvents> = {
  playerEnter(seat, player) {
    openLayer('playerLayer', () => tell(SEAT_VIEWS, 'playerEnter', seat, player));
    if (seat === OWN_SEAT) sitDown(player);
  },

  playerData(seat) {
    tell('playerInfo', 'updateSR', seat);
    if (seat === OWN_SEAT && TableData.getGameStep() === ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST)
      tell('resultActivity', 'onPlayAward');
  },

  playerDataEx(seat, player) {
    const isReady = player.playState === ENUM_PLAYER_STATE.ZW_PLAYER_STATE_READY;
    tell('playerPanel', 'playerReady', seat, player, isReady);
    if (player.playState === ENUM_PLAYER_STATE.ZW_PLAYER_STATE_PLAYING) showPlaying(seat);
    else if (seat !== OWN_SEAT) return;
    else if (isReady)
      openLayer('buttonLayer', () => tell(['buttonLayer', 'menuLayer'], 'playerReady', seat, player, true));
    else offerStart();
  },

  playerBreak: player => noteLink(player, true),
  playerRelink: player => noteLink(player, false),

  showStartBtn: shown => tell('buttonLayer', 'showStartBtn', shown),

  playerLeave(seat, message) {
    noteLink(message, false);
    if (seat === OWN_SEAT) standUp(message);
    tell(SEAT_VIEWS, 'playerLeave', seat);
    tell(['playerInfo', 'resultLayerNew'], 'clock', NO_SEAT);
    tell('reusultContinueBtn', 'activeCounting');
  },
};

function noteLink({ nBrandID, nNumberID }: FWProtocol.msgPlayerBreak, isLost: boolean): void {
  const player = table.seating.find(nBrandID, nNumberID);
  if (!player || TableData.isOffline(player) === isLost) return;
  table.room.offline[isLost ? 'add' : 'delete'](userIdOf(player));
  tell('playerInfo', 'updatePlayerInfo', player.localSeat);
}

function sitDown({ playState }: PlayerData): void {
  const hasComeBack = Hall.roomController.isReconncet() && !TableData.getMatchChange();
  table.lasting.bMatchChange = table.room.isOvertime = false;
  openLayer('buttonLayer');
  tell('menuLayer', 'showChangeBtn', !isBoxMode());
  if (!isBoxMode()) {
    // Who has chosen a room or a table need not say again that he wants to play. Who comes back may have had enough.
    if (!hasComeBack) tell('downUpLayer', 'checkContinueGame', true);
    else if (playState === ENUM_PLAYER_STATE.ZW_PLAYER_STATE_WAIT) {
      tell('buttonLayer', 'showContinueBtn', true);
      // The last hand may have ended without him.
      tell('resultActivity', 'onPlayAward');
    }
  }
  if (!TableData.isFupanMode()) {
    if (GlobalData.downUpFlag) tell('downUpLayer', 'playEnterGameAni', GlobalData.downUpFlag);
    tell('matchLayer', 'resetUI');
  }
  gameController.sendGameClientMode();
}

function showPlaying(seat: number): void {
  // Who comes back into a hand has had his start, and goes on from its end screen like the others.
  if (seat === OWN_SEAT) table.room.isFirstShowStartBtn = false;
  // Later records, as with every thrown prop, begin or end no turn.
  if (!tableController.hasCome(seat))
    openLayer('buttonLayer', () => tell('buttonLayer', 'reEnterGame', seat));
}

/** Before a private room's first hand; later ones start from the end screen. */
function offerStart(): void {
  const { room } = table;
  if (!isBoxMode() || TableData.isFupanMode() || (room.boxRecordList && !room.isFirstShowStartBtn)) return;
  room.isFirstShowStartBtn = false;
  tell('buttonLayer', 'showStartBtn', true);
}

function standUp({ szCause }: FWProtocol.msgPlayerLeave): void {
  showTrust(OWN_SEAT, false);
  hideCutButton();
  tell('menuLayer', 'showChangeBtn', false);
  for (const seat of table.seating.seats) seat.tipsType = null;
  if (TableData.isFupanMode()) return;

  Hall.roomController.updateHallPlayerInfo();
  refreshAuditionScore();
  if (TableData.isBoxMode() && szCause) countDownToLobby();
  if (isLineUp() && !TableData.getMatchChange()) tell('buttonLayer', 'showContinueBtn', true);
}

function refreshAuditionScore(): void {
  const game = currentGameId();
  if (!RoomData.getAuditionFlagByRoomId(game, TableData.roomID || RoomData.getJoinRoomData().room_id)) return;
  Hall.lobbyAwardController.onReqAuditionMatch(game, () =>
    tell('playerInfo', 'gameMatchInfo', OWN_SEAT, UserData.auditionMatchScore),
  );
}

/** A player of a private room has taken another seat. */
export function onPlayerStateInfo({
  table_id,
  areaid,
  numid,
  sit_order,
}: GameProtocol.PlayerStateInfo): void {
  const player = isBoxMode() && table_id === TableData.tableID && table.seating.find(areaid, numid);
  if (!player) return;
  const before = player.localSeat;
  if (!takeFreeSeat(player, sit_order)) return;
  if (before !== OWN_SEAT) return reseat(before, player);
  // He stays below, and the table turns around him.
  tell('playerLayer', 'boxInit');
  for (const seat of SEATS.slice(1)) reseat(seat, TableData.getPlayerByLocalSeat(seat));
}

function reseat(emptied: number, player: PlayerData): void {
  tell(SEAT_VIEWS, 'playerLeave', emptied);
  if (!player.isVaildPlayer()) return;
  tell(SEAT_VIEWS, 'playerEnter', player.localSeat, player);
  // The server has told what he wears, and does not say it again.
  tell('playerInfo', 'initTipsBG', player.localSeat);
}
