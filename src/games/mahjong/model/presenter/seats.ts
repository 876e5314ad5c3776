import { GlobalData } from '#framework/config/globalData';
import type { MsgHandlers } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { isWeChatMode } from '#framework/util/builds';
import { countDownToLobby } from '#games/common/model/closingRoom';
import { BTN, ENUM_PLAYER_STATE } from '#games/common/model/frame/frameValues';
import { NO_WECHAT_HEAD } from '#games/common/model/noWeChatHead';
import type { Timers } from '#games/common/model/Timers';
import { UserData } from '#session/userData';
import { tell } from '../bus';
import { OWN_LOCAL_SEAT } from '../config/seats';
import { gameController2 } from '../controllers/gameController2';
import type { TableEvents } from '../controllers/tableController2';
import { isReady, type PlayerData2 } from '../table/PlayerData2';
import { TableData2 } from '../table/TableData2';
import { standUp, table } from '../table/table';
import { ENUM_GAME_STEP, getActPower } from '../tiles/Constants';
import { clearPicker, stopClock } from './flow';

const { GAME_STEP_NONE, GAME_STEP_WIN_LOST, GAME_STEP_END_GAME } = ENUM_GAME_STEP;

/** Seconds for which the seats keep their old gold, so as not to tell the result before its animation. */
const NEW_GOLD_AFTER = 1;

const showReady = (local: number, player: PlayerData2) =>
  tell(['playerManager', 'btnLayer', 'actionLayer'], 'playerStart', local, isReady(player));

function enterSelf(local: number, player: PlayerData2): void {
  if (!TableData2.isFupanMode()) tell(['dealCard', 'actionLayer', 'aniLayer', 'cardAniBaseLayer'], 'clear');
  tell(['btnLayer', 'baseLayer'], 'playerEnter', local, player);
  if (isWeChatMode()) {
    player.wxHeadUrl = UserData.wx_headurl || NO_WECHAT_HEAD;
    gameController2.sendAvaterUrl(player.sitorder, player.wxHeadUrl);
  }
  if (GlobalData.downUpFlag) tell('downUpLayer', 'playEnterGameAni', GlobalData.downUpFlag);
  tell('matchLayer', 'resetUI');
  const isWaiting = player.playState === ENUM_PLAYER_STATE.ZW_PLAYER_STATE_WAIT;
  // The last hand may have ended without him.
  if (isWaiting && Hall.roomController.isReconncet()) tell('resultActivity', 'onPlayAward');
}

/** Shows who comes, is ready and goes. */
export const seats = (timers: Timers): MsgHandlers<TableEvents> => ({
  playerEnter(local, player) {
    if (player.isLooker) return;
    if (local === OWN_LOCAL_SEAT) enterSelf(local, player);
    tell(['playerManager', 'btnLayer'], 'playerEnter', local, player);
    showReady(local, player);
  },
  playerData(local, player) {
    const isSelf = local === OWN_LOCAL_SEAT;
    if (isSelf && isWeChatMode() && UserData.wx_headurl) player.wxHeadUrl = UserData.wx_headurl;
    const show = () => tell('playerManager', 'playerData', local, player);
    if (table.gameStep !== GAME_STEP_WIN_LOST) return show();
    timers.after(NEW_GOLD_AFTER, show);
    if (isSelf && !TableData2.isFupanMode()) tell('resultActivity', 'onPlayAward');
  },
  playerDataEx: showReady,
  playerStart(local) {
    tell(['playerManager', 'btnLayer', 'dealCard', 'actionLayer'], 'playerStart', local, true);
    if (local === OWN_LOCAL_SEAT) stopClock();
    clearPicker();
  },
  playerLeave(local, player, cause) {
    if (player.numid === Number(UserData.numid)) standUp();
    else table.seating.remove(player.numid);
    if (local === OWN_LOCAL_SEAT && !TableData2.isFupanMode()) {
      Hall.roomController.updateHallPlayerInfo();
      if (TableData2.getIsBoxMode() && cause) countDownToLobby();
    }
    tell(['btnLayer', 'playerManager'], 'playerLeave', local, player);
  },
  playerBreak: player => tell('playerManager', 'playerBreak', player),
  playerRelink: player => tell('playerManager', 'playerRelink', player),
  playerTimer: (local, seconds) => tell(['playerManager', 'baseLayer'], 'clock', local, seconds),
  showBtn({ nBtns }) {
    table.room.bShowBtn = getActPower(nBtns, BTN.BTN_START);
    tell('totalResult', 'showBtn', table.room.bShowBtn);
    if (table.gameStep === GAME_STEP_NONE || table.gameStep === GAME_STEP_END_GAME)
      tell('btnLayer', 'showBtn', table.room.bShowBtn);
  },
});
