import { TK_ID } from '#framework/analytics/ids';
import { Hall } from '#framework/hall';
import { adviceTable } from '#games/common/model/between/advice';
import type { Side } from '#games/common/model/between/side';
import type { PlayerActCallback } from '#games/common/model/link/FrameChannel';
import { tell, ui } from '../../model/bus';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { tableController2 } from '../../model/controllers/tableController2';
import { KICK_REASON } from '../../model/messages/GLProtocol2';
import { report } from '../../model/report';
import { TableData2 } from '../../model/table/TableData2';
import { isBetweenHands } from './standing';

const seat = () => TableData2.getPlayerByLocalSeat(OWN_LOCAL_SEAT);
const showButtons = (): void => tell('btnLayer', 'showBtn', TableData2.getShowBtn());

function changeTable(onChanged?: PlayerActCallback): void {
  tableController2.sendChangeTable((isDone, text) => {
    if (!isDone) tell('btnLayer', 'showBtn', true);
    onChanged?.(isDone, text);
  });
  tell('resultLayer', 'setActive', false);
  tell('btnLayer', 'clearLocalData');
  tell('btnLayer', 'showBtn', false);
  if (Hall.roomController.checkMatchRoom()) ui.async().ui('matchLayer').show().callFun('onShow');
}

export const mahjongSide: Side = {
  controller: tableController2,
  gameId: TableData2.getGameId,
  playerGameId: TableData2.getGameId,
  roomId: TableData2.getRoomID,
  seat,
  isPrivate: TableData2.getIsBoxMode,
  isHandRunning: () => !isBetweenHands(),
  startLeft: TableData2.getStartLeftTime,
  score: () => Number(TableData2.getResultData()?.nWinLost[TableData2.getSelfSeat()] ?? 0),
  isRuined: () => TableData2.getKickReason() === KICK_REASON.KICK_REASON_RS_LOW_LIMIT,
  showGold: gold => tell('playerManager', 'updateSelfSR', gold),

  offersAfter: 0.5,
  rescueAfter: 1,
  sellsNoLoss: () => false,
  paidHelp: () => ['gift'],
  refreshesAfterRescue: false,
  continueWhileWaiting: 'replaces',
  // A private room has no offers to wait for, and would show its start button over the win.
  onReset: () => TableData2.getIsBoxMode() || showButtons(),
  reportTopUp: () => report([TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_PLAYAWARD, 'Tupal畅玩礼包补足']),

  advice: adviceTable([600_000], [1_000_000, 2_000_000, 3_500_000]),
  countsWithoutSeat: false,
  hasMissedStart: () => TableData2.getKickReason() === KICK_REASON.KICK_REASON_NOT_READY,
  continue() {
    tell('resultLayer', 'setActive', false);
    tell('btnLayer', 'clickResultLayerCloseBtn');
    tell('downUpLayer', 'checkContinueGame');
  },
  goOn(wantsChange, onChanged) {
    if (wantsChange || !seat()) changeTable(onChanged);
    else tableController2.sendReady();
    return true;
  },
  // The result, from which he may have come, has kept them hidden.
  onStay: showButtons,
  noticeAfter: 0.5,
};
