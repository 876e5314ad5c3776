import { ProductSource } from '#framework/config/chargeSource';
import type { MsgHandlers } from '#framework/events/controllerChannel';
import { hideLayer, openLayer } from '#games/common/model/layers';
import { tell } from '../bus';
import { isOpenTicketAct } from '../controllers/currentRoom';
import { gameAnalyticsController } from '../controllers/gameAnalyticsController';
import type { GameEvents } from '../controllers/gameEvents';
import { tableController } from '../controllers/tableController';
import { EndType } from '../gameDefine';
import { GLProtocol } from '../messages/GLProtocol';
import { ResultFlag } from '../table/hand';
import { NO_SEAT, OWN_SEAT, SEATS } from '../table/Seating';
import { TableData } from '../table/TableData';
import { table } from '../table/table';
import { setPurchaseSource } from './room';
import { timers } from './timers';

const { seatToLocal } = TableData;
const KICK = GLProtocol.msgKickReason.ENUM.FLAG;

/** Seconds for which the last play lies on the table before the result covers it. */
const RESULT_AFTER = 1.5;

/** What the advice on rooms makes of the own removal. */
const END_KINDS: Readonly<Record<number, number | undefined>> = {
  [KICK.KICK_REASON_RS_LOW_LIMIT]: -1,
  [KICK.KICK_REASON_RS_HIGH_LIMIT]: 1,
  [KICK.KICK_REASON_VS_HIGH_LIMIT]: 2,
};

let cancelResult: (() => void) | undefined;

const showMark = (seat: number): void =>
  tell(['playerScorePanel', 'resultLayerNew'], 'showResultSpr', seat, true);

function closeHand(): void {
  tell('dealCardLayer', 'gameEnd');
  tell(['playerPanel', 'playerInfo', 'downUpLayer'], 'onWinLost');
  for (const seat of SEATS) if (TableData.getResultFlag(seat) === ResultFlag.wonBigWithSmall) showMark(seat);
}

function showEndScreen(): void {
  openLayer('resultLayer', () => {
    tell('resultLayer', 'showDefualtEnd');
    closeHand();
  });
}

function showResult(): void {
  if (TableData.getIsGameStart()) return;
  if (isOpenTicketAct()) tell('menuLayer', 'onWinLost');
  openLayer('resultLayerNew', () => {
    table.room.isResultFilled = !!TableData.getResultPlayer()[TableData.getSelfSeat()];
    tell('resultLayerNew', 'showResult');
    closeHand();
  });
}

/** Those who still hold cards take the last places, in the order of the server's seats. */
function rankTheRest(): void {
  let last = Math.max(-1, ...SEATS.map(seat => TableData.getSeatOrder(seat) ?? -1));
  for (const seat of SEATS.map(seatToLocal)) {
    if (TableData.getSeatOrder(seat) === undefined) tell('playerPanel', 'winOrder', seat, ++last);
  }
}

/** A hand's end, and who has to go after it. */
export const resultEvents: MsgHandlers<GameEvents> = {
  winlost({ sEndType }) {
    setPurchaseSource(ProductSource.SOURCE_OVER);
    timers.after(2, () => tableController.sendGetTicketActInfo());
    gameAnalyticsController.sendPlayAwardBtnEventLog(`winlost start time=${Date.now()}`);
    tell('buttonLayer', 'gameEnd');
    tell('playerInfo', 'clock', NO_SEAT);
    hideLayer('talkLayer');
    if (TableData.isBoxMode() || TableData.isFupanMode()) showEndScreen();
    else {
      cancelResult?.();
      cancelResult = timers.after(RESULT_AFTER, showResult);
    }
    if (sEndType !== EndType.EndType_TaoPao && sEndType !== EndType.EndType_ChaoDi) rankTheRest();
  },

  trustPunishment({ seats, nPunishment }) {
    if (!seats.length) return;
    table.hand.trustPunishment = nPunishment;
    for (const seat of seats.filter(seat => nPunishment[seat]).map(seatToLocal)) {
      table.hand.trustChastise[seat] = 1;
      showMark(seat);
    }
  },

  kickReason({ nSeat, nReason }) {
    const seat = seatToLocal(nSeat);
    const isOwn = seat === OWN_SEAT;
    if (nReason === KICK.KICK_REASON_RS_LOW_LIMIT || (nReason === KICK.KICK_REASON_VS_LOW_LIMIT && !isOwn))
      table.hand.resultFlag[seat] = ResultFlag.outOfGold;
    if (isOwn) {
      table.room.kickReason = nReason;
      // Else 自动开始 would lead him to another table, perhaps a far dearer one, behind a notice or an offer.
      tell('resultLayerNew', 'finishMatch');
    }
    const kind = END_KINDS[nReason];
    if (isOwn && kind) tell('downUpLayer', 'checkEndGame', kind);
    if (!TableData.getTrustChastise(seat)) showMark(seat);
  },

  gameMatchInfo({ bResult }) {
    tell('playerInfo', 'gameMatchInfo', OWN_SEAT);
    if (bResult) tell('resultLayerNew', 'gameMatchInfo', OWN_SEAT);
  },
};
