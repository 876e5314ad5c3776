import { CefUtil } from '#framework/bridges/cefUtil';
import { getSceneName } from '#framework/bundles/sceneMemory';
import type { MsgHandlers } from '#framework/events/controllerChannel';
import { showNotice, showQuestion, showToast } from '#games/common/model/boxes';
import { BTN } from '#games/common/model/frame/frameValues';
import type { FrameEvents } from '#games/common/model/link/FrameChannel';
import { askToEscape, PLAYER_LEAVE_TYPE } from '#games/common/model/scene/TableExit';
import { tell } from '../bus';
import { isLineUp } from '../controllers/currentRoom';
import type { GameEvents } from '../controllers/gameEvents';
import type { TableEvents } from '../controllers/tableController';
import { GAME_ID_STR } from '../gameConfig';
import { GLProtocol } from '../messages/GLProtocol';
import { TableData } from '../table/TableData';
import { table } from '../table/table';
import { resetUI } from './resetUI';

const CUT = GLProtocol.msgRespMixCards.ENUM.FLAG;
const CUT_COST = GLProtocol.msgRespReportMixCost.ENUM.FLAG;
const THROW = GLProtocol.msgRespUseProp.ENUM.FLAG;

const CUT_FAILED = '切牌失败！';
export const TOO_POOR = '您的金币不足！';

const CUT_REFUSALS: Readonly<Record<number, string | undefined>> = {
  [CUT.RESP_MIX_CARDS_INVALID_STATE]: '游戏已经开始，无法切牌！',
  [CUT.RESP_MIX_CARDS_REPEATED]: '您已经切牌，不能重复切牌！',
  [CUT.RESP_MIX_CARDS_FAILED_TO_PAY]: TOO_POOR,
  [CUT.RESP_MIX_CARDS_FAILED_CHARGE]: '扣除失败！',
};

const THROW_REFUSALS: Readonly<Record<number, string | undefined>> = {
  [THROW.RESP_USE_PROP_OUT_OF_LIMIT]: '您超出使用次数上限！',
  [THROW.RESP_USE_PROP_OUT_OF_SR]: TOO_POOR,
  [THROW.RESP_USE_PROP_INVALID_PROP_ID]: '无效的道具，请联系客服',
  [THROW.RESP_USE_PROP_FAILED_TO_COST]: '道具使用失败！',
};

/** The server's boxes carry no code, so they are known by a phrase. The first that fits decides; others are not shown. */
const SERVER_NOTICES: [phrase: string, show: (text: string) => void][] = [
  ['在规定时间内未开始游戏，自动退出', showOvertime],
  ['检测到本局游戏有异常行为', showAbnormalHand],
  ['请在规定时间内开始游戏,否则将自动退出', showToast],
  ['强制离开游戏', () => askToEscape(() => tell('exitGame', 'leaveGame', PLAYER_LEAVE_TYPE.kForceLeave))],
  ['算作逃跑处理', showToast],
];

function showOvertime(): void {
  showNotice('您在规定时间内未开始游戏，已经自动退出！', { ok: () => (table.room.isOvertime = true) });
}

function showAbnormalHand(text: string): void {
  showNotice(text);
  table.hand.abnormalFlag = true;
  tell('resultLayerNew', 'messageErr', text);
}

/** Tells the player why he has to go. */
export function showOut(reason: string): void {
  showNotice(reason, { ok: () => getSceneName() === GAME_ID_STR && tell('exitGame', 'btnExit', true) });
}

export function hideCutButton(): void {
  table.room.showQiePaiBtn = false;
  tell('buttonLayer', 'showBtnQieCard', false);
}

/** What the room says, and how it answers. */
export const roomNotices: MsgHandlers<FrameEvents & TableEvents> = {
  messageBox: ({ szText }) => SERVER_NOTICES.find(([phrase]) => szText.includes(phrase))?.[1](szText),

  onPopupMsgBox(text) {
    if (/[记计]分失败/.test(text)) showOut(text);
  },

  playerLeaveToClient: () => CefUtil.closeCef(),
  changeTableDone(success) {
    if (!success) return showQuestion('换桌失败');
    table.lasting.bMatchChange = true;
    resetUI();
    hideCutButton();
  },

  showBtn({ nBtns }) {
    if (isLineUp() && nBtns & BTN.BTN_START && !TableData.isSettled())
      tell('buttonLayer', 'showContinueBtn', true);
  },

  respUseProps({ flag }) {
    if (flag !== 0) showToast('使用道具失败！');
  },

  ticketActInfo: info => tell('menuLayer', 'ticketActInfo', info),
  showTicket: shown => tell('menuLayer', 'showTicketBtn', shown),
};

/** The same of the game. */
export const gameNotices: MsgHandlers<GameEvents> = {
  respMixCards({ flag }) {
    if (flag === CUT.RESP_MIX_CARDS_SUCCESS) hideCutButton();
    else showToast(CUT_REFUSALS[flag] ?? CUT_FAILED);
  },

  respReportMixCost({ flag }) {
    if (flag === CUT_COST.RESP_REPORT_MIX_COST_SUCCESS) hideCutButton();
    if (flag === CUT_COST.RESP_REPORT_MIX_COST_FAILED) showToast(CUT_FAILED);
  },

  respUseProp({ nFlag }) {
    const refusal = THROW_REFUSALS[nFlag];
    if (refusal) showToast(refusal);
  },

  chatMsg({ cMsg }) {
    if (cMsg.includes('本局游戏不计分')) showToast('您的对局时间较短，本局游戏不计分！');
  },
};
