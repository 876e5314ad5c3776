import type { MsgHandlers } from '#framework/events/controllerChannel';
import { showNotice, showQuestion } from '#games/common/model/boxes';
import { hideLayer } from '#games/common/model/layers';
import { forgetWishToLeave } from '#games/common/model/scene/TableExit';
import { protocolManager } from '#net/messages/ProtocolManager';
import { tell } from '../bus';
import { gameController2 } from '../controllers/gameController2';
import type { LeavingEvents } from '../controllers/gameEvents';
import { DISMISS_ANSWER, DISMISS_VOTE, KICK_REASON } from '../messages/GLProtocol2';
import { table } from '../table/table';

const { KICK_REASON_NOT_READY, KICK_REASON_RS_LOW_LIMIT, KICK_REASON_RS_HIGH_LIMIT } = KICK_REASON;

const KEPT_REASONS: number[] = [KICK_REASON_NOT_READY, KICK_REASON_RS_LOW_LIMIT, KICK_REASON_RS_HIGH_LIMIT];

const leave = (): void => tell('exitGame', 'btnExit', true);

/** Says why the player has to go, and takes him to the lobby when he has read it. */
export function showFarewell(text: string): void {
  // The totals may open after it, and their buttons lead nowhere once the table is gone.
  showNotice(text, { ok: leave, cancel: leave, pinned: true });
}

export const DISSOLVED = '您的散桌请求已被三家同意，成功散桌';

/** The vote on dissolving a private table, and kicks. */
export const leaving: MsgHandlers<LeavingEvents> = {
  respDismiss({ flag }) {
    if (flag === DISMISS_ANSWER.asked) showNotice('等待其他玩家同意中...');
    else if (flag === DISMISS_ANSWER.voteRunning) showNotice('其它玩家正在请求散桌');
    else tell('exitGame', 'leaveGame');
  },
  queryDismiss({ name }) {
    // If he has tapped the exit while the table was loading, this question does for both.
    forgetWishToLeave();
    hideLayer('messageBox1');
    hideLayer('messageBox3');
    // The server asks him first whether he means it.
    const isOwn = name === table.seating.selfPlayer?.nickname;
    showQuestion(isOwn ? '是否提出提前散桌请求？' : `'${name}'玩家提出提前散桌请求，是否同意？`, {
      ok: () => gameController2.sendVoteOnDismiss(DISMISS_VOTE.agree),
      cancel: () => gameController2.sendVoteOnDismiss(DISMISS_VOTE.refuse),
    });
  },
  dismissResult({ flag, rejectPlayerName }) {
    // He may not have answered yet.
    hideLayer('messageBox2');
    if (flag === DISMISS_VOTE.refuse) showNotice(`'${rejectPlayerName}'玩家不同意散桌，继续游戏`);
    else if (flag === DISMISS_VOTE.agree) showNotice(DISSOLVED, { pinned: true });
    // Silence or the game's end has ended the vote.
    else hideLayer('messageBox1');
  },
  kickReason({ nSeat, nReason }) {
    if (nSeat !== table.seating.selfSeat || !KEPT_REASONS.includes(nReason)) return;
    table.outcome.kickReason = nReason;
    if (nReason !== KICK_REASON_NOT_READY) return;
    // Who only closes the box stays, and can join the room again; a desktop window knows no way into a room.
    const cancel = protocolManager.desktopShell ? leave : undefined;
    showNotice('您在规定时间内未开始游戏，自动退出！', { ok: leave, cancel, pinned: true });
  },
};
