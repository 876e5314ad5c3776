import { Hall } from '#framework/hall';
import { adviceTable } from '#games/common/model/between/advice';
import type { PaidHelp, Side } from '#games/common/model/between/side';
import { protocolManager } from '#net/messages/ProtocolManager';
import { tell } from '../../model/bus';
import { currentGameId, isBoxMode, isLineUp, tableGameId } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { tableController } from '../../model/controllers/tableController';
import { ENUM_PLAYER_STATE } from '../../model/gameDefine';
import { GLProtocol } from '../../model/messages/GLProtocol';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { setAutoStart } from './countdown';

const { KICK_REASON_RS_LOW_LIMIT } = GLProtocol.msgKickReason.ENUM.FLAG;

const NO_LOSS_GAMES = [42038, 42061];

/** By the room tree's revenge type. */
const PAID_HELP: PaidHelp[][] = [['gift'], ['noLoss'], ['noLoss', 'gift'], ['gift', 'noLoss']];

const seat = () => (TableData.getSelf().isVaildPlayer() ? TableData.getSelf() : undefined);

const isHandRunning = (): boolean => !!seat() && !TableData.isBetweenHands();

/** Not to a player who is on his way to the next hand already. A private room has its own buttons. */
export function offerContinue(): void {
  const isReady = seat()?.playState === ENUM_PLAYER_STATE.ZW_PLAYER_STATE_READY;
  if (isHandRunning() || isReady || TableData.getMatchChange() || isBoxMode()) return;
  tell('buttonLayer', 'showContinueBtn', true);
}

/** The desktop shell knows no other room to move to: who has lost his seat asks for another table. */
const staysInRoom = (): boolean => protocolManager.desktopShell;

function goOn(): boolean {
  if (seat()) tableController.sendReady();
  else if (staysInRoom()) tell('buttonLayer', 'changeTable');
  else if (!isLineUp()) return false;
  else {
    tell('matchLayer', 'showUI');
    tell('buttonLayer', 'changeTable');
    tell('playerPanel', 'updateMatchPlayer', OWN_SEAT);
  }
  return true;
}

export const cardSide: Side = {
  controller: tableController,
  gameId: tableGameId,
  playerGameId: currentGameId,
  roomId: () => TableData.roomID,
  seat,
  isPrivate: isBoxMode,
  isHandRunning,
  startLeft: TableData.getStartLeftTime,
  score: () => Number(TableData.winLostResult?.iScore[TableData.getSelfSeat()] ?? 0),
  isRuined: () => TableData.getKickReason() === KICK_REASON_RS_LOW_LIMIT,
  showGold: gold => tell('playerInfo', 'updateSR', OWN_SEAT, Number(gold)),

  offersAfter: 1,
  rescueAfter: 2.5,
  sellsNoLoss: () => NO_LOSS_GAMES.includes(tableGameId()),
  paidHelp: () => PAID_HELP[Hall.HallData.getReveageType()] ?? [],
  refreshesAfterRescue: true,
  continueWhileWaiting: 'appends',
  onOffer: () => setAutoStart(false),
  onRefresh: offerContinue,
  reportTopUp: gameAnalyticsController.sendPlayAwardBtnEvent,
  trace: gameAnalyticsController.sendPlayAwardBtnEventLog,

  advice: adviceTable([500_000], [1_000_000, 2_000_000, 3_000_000]),
  countsWithoutSeat: true,
  hasMissedStart: () => TableData.isOvertime() && !staysInRoom(),
  continue: () => tell('buttonLayer', 'onReadyCB'),
  goOn,
  onStay() {
    gameAnalyticsController.sendStayGameBtnEvent();
    tell('downUpLayer', 'checkContinueGame');
  },
  onGo: gameAnalyticsController.sendUpGameBtnEvent,
  onRoomChange() {
    tell('gameCenter', 'hideCutButton');
    tell(['buttonLayer', 'resultLayerNew'], 'showBtnPropDouble', false);
  },
  showUpRoomButton: isShown => tell('menuLayer', 'setUpRoomState', isShown),
  noticeAfter: 0,
};
