import type { MsgHandlers } from '#framework/events/controllerChannel';
import { showNotice, showQuestion } from '#games/common/model/boxes';
import { hideLayer, openLayer } from '#games/common/model/layers';
import { tell, ui } from '../bus';
import { gameController } from '../controllers/gameController';
import type { GameEvents } from '../controllers/gameEvents';
import { GLProtocol } from '../messages/GLProtocol';
import { TableData } from '../table/TableData';
import { timers } from './timers';

const ANSWER = GLProtocol.msgRespDismiss.ENUM.FLAG;
const VOTE = GLProtocol.msgVoteOnDismiss.ENUM.FLAG;
const RESULT = GLProtocol.msgDismissResult.ENUM.FLAG;

const announce = (text: string): void => showNotice(text, { pinned: true });

/** Who comes back to an open vote hears of it before the panel is there. */
const showVote = (isOpen: boolean): void =>
  openLayer('boxRoomInfo', () => tell('boxRoomInfo', 'setVoteInfo', isOpen));

/** The vote on dismissing a private room. */
export const dismissalEvents: MsgHandlers<GameEvents> = {
  respDismiss({ flag }) {
    if (flag === ANSWER.RESP_DISMISS_VERTIFING) showVote(true);
    if (flag === ANSWER.RESP_DISMISS_IN_PROGRESS) announce('已经有人发起解散了，请等待他人解散流程');
    if (flag === ANSWER.RESP_DISMISS_ALLOWED) tell('exitGame', 'btnExit', true);
  },

  queryDismiss({ name }) {
    // The server asks him first whether he means it.
    const isOwn = name === TableData.getSelf().nickname;
    if (!isOwn) showVote(true);
    showQuestion(isOwn ? '是否发起解散房间？' : `${name}发起解散房间，是否同意`, {
      ok: () => gameController.reqVoteOnDismiss(VOTE.AGREE),
      cancel: () => gameController.reqVoteOnDismiss(VOTE.REFUSE),
      pinned: true,
    });
    // A player who comes back to an open vote gets it while the table is still being laid.
    timers.after(0.5, () => ui.async().ui('messageBox2').top());
  },

  dismissResult({ flag, rejectPlayerName }) {
    showVote(false);
    // Another player's no, the clock or the game's end has ended the vote before this one has answered.
    hideLayer('messageBox2');
    if (flag === RESULT.DISMISS_SUCCESS) announce('房间解散成功！');
    else if (flag === RESULT.DISMISS_FAILED) announce(`${rejectPlayerName}拒绝解散房间`);
    else if (flag === RESULT.DISMISS_NORESP) announce('无人回应，请继续游戏');
    else hideLayer('messageBox1');
  },
};
