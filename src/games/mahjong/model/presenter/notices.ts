import { CefUtil } from '#framework/bridges/cefUtil';
import type { MsgHandlers } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { ctu } from '#framework/screen/chatUtil';
import { readLocalSettingData } from '#framework/util/settingRecord';
import { showQuestion, showToast } from '#games/common/model/boxes';
import { SHOWMETHOD } from '#games/common/model/frame/frameValues';
import type { Timers } from '#games/common/model/Timers';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { tell } from '../bus';
import { NORMAL } from '../config/gameConfig';
import { OWN_LOCAL_SEAT } from '../config/seats';
import { gameController2 } from '../controllers/gameController2';
import { type TableEvents, tableController2 } from '../controllers/tableController2';
import { KICK_REASON } from '../messages/GLProtocol2';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';
import { isHandRunning } from '../tiles/Constants';
import { DISSOLVED, showFarewell } from './leaving';
import { showStartTip } from './showStartTip';

/** Seconds: the start animation goes first. */
const FEE_NOTICE_AFTER = 2;
/** Seconds for the lobby to fetch the player's gold. */
const GOLD_CHECK_AFTER = 0.5;

/** A player who was sent away without a reason may have too little gold for any room. */
function checkLeaveFromServer(timers: Timers): void {
  Hall.roomController.updateHallPlayerInfo();
  const lowest = RoomData.getMinRoomInfo(NORMAL.GAMEID);
  timers.after(GOLD_CHECK_AFTER, () => {
    if (TableData2.getPlayerByLocalSeat(OWN_LOCAL_SEAT) || TableData2.getKickReason() || !lowest) return;
    if (Number(UserData.sr) < lowest.minscore)
      table.outcome.kickReason = KICK_REASON.KICK_REASON_RS_LOW_LIMIT;
  });
}

/** The server's reason for sending the player away is a text with key words in it. */
function explainLeave(text: string, timers: Timers): void {
  const says = (words: string) => text.includes(words);
  if (says('SCORE|') || says('NOCLOSE|')) return;
  if (says('RECOMMEND|')) showFarewell('您的水平超过本房间所有用户啦，去和旗鼓相当的用户来一局吧!');
  else if (says('逻辑踢人') && TableData2.getIsBoxMode()) showFarewell(DISSOLVED);
  else if (says('逻辑踢人')) checkLeaveFromServer(timers);
  else if (says('占座时间过长')) showFarewell('对不起，您占座时间过长');
}

const offerTheLobby = (text: string): void => showQuestion(text, { ok: () => tell('tpmj', 'backHall') });

/** What the server has to say beside the game. */
export const notices = (timers: Timers): MsgHandlers<TableEvents> => ({
  respPlayerConnect({ flag }) {
    if (flag) return console.warn(`respPlayerConnect flag = ${flag}`);
    ctu.pushMessage('游戏加载完成...', '200', 'success');
    UserData.isLogin = true;
    UserData.loginFinishTime = Date.now();
    gameController2.sendSeeSet(readLocalSettingData().agreeLookCard ? 1 : 0);
    tableController2.ReqSR();
  },
  messageBox({ nShowMethod, szText }) {
    if (nShowMethod === SHOWMETHOD.SM_FLOAT) showToast(szText);
    if (nShowMethod === SHOWMETHOD.SM_DIALOG && /对局费|逃跑/.test(szText))
      timers.after(FEE_NOTICE_AFTER, () => showStartTip(szText));
  },
  playerLeaveToClient(text) {
    explainLeave(text, timers);
    CefUtil.closeCef();
  },
  changeTableDone(isDone) {
    // If a hand has begun meanwhile, he would pay for leaving it.
    if (!isDone && !isHandRunning(table.gameStep)) offerTheLobby('换桌失败，请退出房间重试！');
  },
  sitDownDone(isDone) {
    if (!isDone) offerTheLobby('坐下失败，请退出房间重试！');
  },
  respUseProps({ flag }) {
    if (flag) showToast('使用道具失败！');
  },
});
