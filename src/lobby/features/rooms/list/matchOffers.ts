import { TK_ID } from '#framework/analytics/ids';
import { deployment } from '#framework/config/deployment';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { BLUE, showSpecialBox, YELLOW } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { SignUp, shuangKouRankController } from '#lobby/features/contests/index';
import type { RoomItem } from '#session/rooms/roomTable';
import { chooseRoom } from '../quickStart/chooseRoom';

/** The level that is taken to count when the match names none. */
const USUAL_LEVEL = 2;

/** Whether the server runs the online match at all. */
export const hasOnlineMatch = (): boolean => Number(HallData.getTreeExtInfo('Dururo_Dir_Sai')) >= 1;

/**
 * Tells a player once a day that this room does not count for the grand prize match in which he takes part. Answers
 * whether it did; `goOn` is for one who doesn't mind.
 */
export function checkDaJiangSai({ gameId = 0, roomId, vrRoomLv }: RoomItem, goOn: () => void): boolean {
  const { base, index = 0, register, roomids, total = 0 } = HallData.getDaJiangSaiSignUpInfo() ?? {};
  const takesPart = roomids && gameId in roomids && register && index < total;
  if (!takesPart || !base || vrRoomLv in base || HallData.getDaJiangSaiTipIsCur()) return false;
  const goWhereItCounts = () => {
    const room = chooseRoom(gameId);
    if (typeof room === 'number') return;
    const [lowest = USUAL_LEVEL] = Object.keys(base).map(Number);
    const elsewhere = room.vrRoomLv in base ? [] : [lowest, roomId[0]];
    UIEmit.emit('hallBottom', 'quickStartGame', gameId, ...elsewhere);
  };
  showSpecialBox('当前房间不能累计比赛积分，是否进入\n更高级房间游戏？', {
    leftType: YELLOW,
    leftTxt: '前往游戏',
    leftCall: goWhereItCounts,
    closeCall: goOn,
  });
  HallData.setDaJiangSaiTip();
  return true;
}

/**
 * Finds out whether a player at a room of the online match has signed up, and offers it to him if not. `isWanted` tells
 * whether an answer that comes late still concerns anybody.
 */
export function checkOnlineMatch(goOn: () => void, isWanted: () => boolean): void {
  const match = shuangKouRankController;
  const isOver = !hasOnlineMatch() || match.getShuangKouRankRoomTipOnce() !== 0;
  const state = match.getShuangKouRankApply();
  if (isOver || state === SignUp.done) return goOn();
  if (state === SignUp.missing) return onShowApply2023TV(goOn, isWanted);
  showWaiting('加载中~');
  match.getInfo(({ code, data }) => {
    hideWaiting();
    const canSignUp = code === 0 && data?.status === 0 && data.applyend !== 1;
    if (canSignUp) match.setShuangKouRankApply(SignUp.missing);
    if (code === 0 && data?.status === 1) match.setShuangKouRankApply(SignUp.done);
    if (!isWanted()) return;
    if (canSignUp) onShowApply2023TV(goOn, isWanted);
    else goOn();
  });
}

function onShowApply2023TV(goOn: () => void, isWanted: () => boolean): void {
  shuangKouRankController.setShuangKouRankRoomTipOnce();
  showSpecialBox(`“${deployment.onlineMatch.title}”火热进行中，是否报名并赢取官方认证奖励？`, {
    leftType: BLUE,
    leftTxt: '继续游戏',
    rightType: YELLOW,
    rightTxt: '我要报名',
    leftCall() {
      goOn();
      reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_ROOM_GOGAME, '继续游戏按钮点击');
    },
    rightCall() {
      signUp(goOn, isWanted);
      reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_ROOM_APPLY, '我要报名按钮点击');
    },
  });
}

function signUp(goOn: () => void, isWanted: () => boolean): void {
  showWaiting('加载中~');
  shuangKouRankController.apply(({ code, message }) => {
    hideWaiting();
    if (!isWanted()) return;
    if (code === 0) onShowApply2023TVSuc(goOn);
    else showMessage(message || '报名失败请联系客服');
  });
}

function onShowApply2023TVSuc(goOn: () => void): void {
  showSpecialBox('恭喜您报名成功！初始积分10000分，正式赛对局1次可获得参赛证书', {
    leftType: BLUE,
    leftTxt: '前往对局',
    leftCall: goOn,
    rightType: YELLOW,
    rightTxt: '活动介绍',
    rightCall: () => void openFeature('shuangKouHelpLayer').playAnimation(),
  });
}
