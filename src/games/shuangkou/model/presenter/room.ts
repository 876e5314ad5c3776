import { ChargeSourceUtil } from '#framework/config/chargeSource';
import type { MsgHandlers } from '#framework/events/controllerChannel';
import { hideLayer, openLayer } from '#games/common/model/layers';
import { RoomData } from '#session/rooms/index';
import { RoomFlag } from '#session/rooms/roomCodes';
import { tell, ui } from '../bus';
import { currentGameId, isBoxMode, isLineUp, roomLevel } from '../controllers/currentRoom';
import type { GameEvents } from '../controllers/gameEvents';
import type { GLProtocol } from '../messages/GLProtocol';
import { keepClosedRoom } from '../records/recordController';
import { BOMBS_OFF } from '../table/ruleWords';
import { NO_SEAT } from '../table/Seating';
import { TableData } from '../table/TableData';
import { table } from '../table/table';
import { timers } from './timers';

/** The game without wild cards, whose bombs earn nothing whatever a private room has chosen. */
export const CLASSIC_GAME = 42059;

/** Purchases made from now on count for this phase of a hand. */
export function setPurchaseSource(source: number): void {
  if (!TableData.isFupanMode())
    ChargeSourceUtil.setProductSourceByGameid(RoomData.getCurGameId(), source + roomLevel());
}

/** What the lobby knows of the room, shown until the server has spoken. */
export function showJoinedRoom(): void {
  if (isLineUp()) openLayer('matchLayer', () => ui.async().ui('matchLayer').callFun('onShow'));
  const room = RoomData.getCurRoomData(currentGameId(), RoomData.getJoinRoomData().room_id);
  if (!room) return;
  table.lasting.bAuditionRoom = Number(room.flag) === RoomFlag.audition;
  table.lasting.bAuditionRoomTV = Number(room.flag) === RoomFlag.onlineMatch;
  tell('tableLayer', 'setRoomTitle', RoomData.getGameName(currentGameId()));
  tell('tableLayer', 'baseScore', room.base);
}

export function noteAudition(): void {
  const game = TableData.getPlayerGameID();
  table.lasting.bAuditionRoom = RoomData.getAuditionFlagByRoomId(game, TableData.roomID);
  table.lasting.bAuditionRoomTV = RoomData.get2023TVMatchFlagByRoomId(game, TableData.roomID);
}

function showPrivateRoom(config: GLProtocol.msgGameConfig): void {
  if (TableData.getGameId() === CLASSIC_GAME)
    Object.assign(table.room.gameConfig, { nBombMultiType: BOMBS_OFF, nBombGongType: BOMBS_OFF });
  tell(['playerLayer', 'menuLayer'], 'boxInit');
  tell('menuLayer', 'setDisMissState', true);
  tell('tableLayer', 'baseScore', config.nBoxModeBase);
  tell('tableLayer', 'showBaseScore', true);
  openLayer('boxRoomInfo', () => tell('boxRoomInfo', 'gameConfig'));
}

/** The room's rules, and a private room's rounds. */
export const roomEvents: MsgHandlers<GameEvents> = {
  gameConfig(config) {
    if (isBoxMode()) hideLayer('matchLayer');
    tell('tableLayer', 'setRoomTitle');
    tell('tableLayer', 'setGameMode');
    if (TableData.isBoxMode()) showPrivateRoom(config);
  },
  palyerGameConfig: () => tell('tableLayer', 'setRoomTitle'),
  baseScore: base => tell('tableLayer', 'baseScore', base),
  gameZhang: () => tell('tableLayer', 'gameZhang'),
  enableRememberCard: () => timers.after(1, () => tell('rememberLayer', 'enableRemember')),

  boxRoomHost: () => tell(['playerInfo', 'buttonLayer'], 'boxRoomHost'),
  roundInfo: () => tell('boxRoomInfo', 'updateRoundInfo'),
  showBoxRecordResult() {
    // A vote can end the game in the middle of a turn, whose clock would tick on under the board.
    tell('playerInfo', 'clock', NO_SEAT);
    keepClosedRoom();
    timers.after(1, () => openLayer('boxRoomResult', () => tell('boxRoomResult', 'showResult')));
  },
};
