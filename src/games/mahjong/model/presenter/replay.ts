import { GlobalData } from '#framework/config/globalData';
import { FW_XYID } from '#games/common/model/frame/FWProtocol';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import type { ReplayFilters } from '#games/common/model/replay/planReplay';
import { tell, ui } from '../bus';
import { GL_XYID } from '../messages/GLProtocol2';
import { ML_XYID } from '../messages/QVLProtocol2';
import { hideResults } from './results';

const REPLAY_FILTERS: ReplayFilters = {
  deprecated: [FW_XYID.FWXY_SHOWBTN, ML_XYID.MLXY_TRUST, ML_XYID.MLXY_PLAYER_BACK],
  noDisturbing: [
    ML_XYID.MLXY_PAN_DATA,
    ML_XYID.MLXY_POWER,
    ML_XYID.MLXY_CLOCK,
    ML_XYID.MLXY_GAME_STEP,
    ML_XYID.MLXY_FAN_CNT,
    GL_XYID.GLXY_RESULT,
    GL_XYID.GLXY_CBFCB,
    GL_XYID.GLXY_GAMETIMEINFO,
    FW_XYID.FWXY_PLAYERITEM,
    FW_XYID.FWXY_PLAYERDATA,
    FW_XYID.FWXY_PLAYERDATAEX,
    FW_XYID.FWXY_PLAYERENTER,
    // With a stop for each of these, the viewer would look at an idle table for a quarter of a minute.
    GL_XYID.GLXY_ROOMRULEEXX,
    GL_XYID.GLXY_PLAYER_SCORE_TYPE,
    GL_XYID.GLXY_DIALECT_TYPE,
    GL_XYID.GLXY_TAX,
    ML_XYID.MLXY_OPEN_WALL,
    ML_XYID.MLXY_PLAYER_MAH,
  ],
  dealAll: [ML_XYID.MLXY_PLAYER_MAH, ML_XYID.MLXY_TAKE],
};

/** Has the replay player show the file that the lobby has left. A damaged one leaves the table empty. */
export function initFupan(): void {
  fuPanController.init(GlobalData.fpFile ?? [], REPLAY_FILTERS, {
    showFpPanel: () => ui.async().ui('fupanPanel').show().autoTop(),
    fpInit() {
      tell('btnLayer', 'fpInit');
      tell('playerManager', 'updateIcon');
    },
    fpCleanTable() {
      hideResults();
      tell('btnLayer', 'clearLocalData');
    },
  });
}
