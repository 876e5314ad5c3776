import { GlobalData } from '#framework/config/globalData';
import { FW_XYID } from '#games/common/model/frame/FWProtocol';
import { hideLayer } from '#games/common/model/layers';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import { UserData } from '#session/userData';
import { tell, ui } from '../bus';
import { isBoxMode } from '../controllers/currentRoom';
import { ENUM_GAME_STEP } from '../gameDefine';
import { GL_XYID } from '../messages/GLProtocol';
import { newLasting } from '../table/lasting';
import { OWN_SEAT } from '../table/Seating';
import { table } from '../table/table';
import { resetUI } from './resetUI';
import { timers } from './timers';

/** Recorded by other servers; this client has no message for them. */
const UNKNOWN_IDS = [262, 1436];

const NEVER_PLAYED = [
  FW_XYID.FWXY_SHOWBTN,
  GL_XYID.GLXY_TRUST,
  GL_XYID.GLXY_SEND_ALL_CARD,
  GL_XYID.GLXY_QUERY_DISMISS,
  GL_XYID.GLXY_RESP_DISMISS,
  GL_XYID.GLXY_DISMISS_RESULT,
  GL_XYID.GLXY_VOTE_ON_DISMISS,
  GL_XYID.GLXY_BOX_RECORD_LIST,
  GL_XYID.GLXY_TRUST_PLAY_COUNT,
  ...UNKNOWN_IDS,
];

const PLAYED_WITHOUT_A_STOP = [
  GL_XYID.GLXY_GAME_CONFIG,
  GL_XYID.GLXY_PLAYER_CONFIG,
  GL_XYID.GLXY_BASE,
  GL_XYID.GLXY_GAME_MUT,
  GL_XYID.GLXY_GAME_GONE,
  GL_XYID.GLXY_AVATAR_URL,
  GL_XYID.GLXY_CARD_BACK_PROPS,
  GL_XYID.GLXY_GAMEMATCH_INFO,
  GL_XYID.GLXY_GAME_START,
  GL_XYID.GLXY_MIX_CARDS_INFO,
  GL_XYID.GLXY_GAME_STEP,
  GL_XYID.GLXY_HAND_CARD,
  GL_XYID.GLXY_WIN_ORDER,
  GL_XYID.GLXY_BOMB_BONUS,
  GL_XYID.GLXY_DOUBLE_BOMB_CARDS,
  GL_XYID.GLXY_DOUBLE_BOMB_MMULT,
  GL_XYID.GLXY_OUT_CARDS,
  FW_XYID.FWXY_PLAYERDATA,
  FW_XYID.FWXY_PLAYERDATAEX,
];

/** Whoever they were recorded for. */
const PLAYED_FOR_ALL = [GL_XYID.GLXY_HAND_CARD, GL_XYID.GLXY_OPEN_CARD];

/** Has the replay player show the file that the lobby has left. A damaged one leaves the table empty. */
export function startReplay(): void {
  const filters = { deprecated: NEVER_PLAYED, noDisturbing: PLAYED_WITHOUT_A_STOP, dealAll: PLAYED_FOR_ALL };
  fuPanController.init(GlobalData.fpFile ?? [], filters, { showFpPanel, fpInit, fpCleanTable });
}

function showFpPanel(): void {
  ui.async().ui('fupanPanel').show().autoTop();
  hideLayer('menuLayer');
}

function fpCleanTable(): void {
  timers.cancel();
  // Else the hand's start would be taken for a repetition, and the plays so far would stay in the model.
  table.room.gameStep = ENUM_GAME_STEP.ZW_GAME_STEP_NONE;
  resetUI();
  hideLayer('matchLayer');
}

function fpInit(): void {
  // A file need not name its fee, and that of the last table is not this hand's.
  table.lasting.gameZhang = newLasting().gameZhang;
  fpCleanTable();
  if (!GlobalData.fpInfo) return;
  const { basescore = 0, gamename } = GlobalData.fpInfo;
  table.lasting.baseScore = basescore;
  tell('tableLayer', 'setRoomTitle', gamename);
  tell('tableLayer', 'baseScore', basescore);
  tell('playerInfo', 'updatePlayerHeadEx', OWN_SEAT, UserData.sex, UserData.headid, UserData.headUrl);
  if (isBoxMode()) tell('playerInfo', 'updateSR', OWN_SEAT);
}
