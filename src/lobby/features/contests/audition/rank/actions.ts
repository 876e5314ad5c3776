import type { Component } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { refreshPurse } from '#lobby/base/purchase/index';
import { RoomData } from '#session/rooms/index';
import { NoRoom } from '#session/rooms/recommend';
import { auditionRankController } from '../auditionRankController';
import type { Period } from '../config';
import { rewardMap } from './prizeTexts';

/** Takes the prizes of a board. `done` comes with the new prize flag, if the view is still there. */
export function claimPrizes(view: Component, period: Period, done: () => void): void {
  auditionRankController.postAllAward(period, ({ code, data, message }) => {
    if (code !== 0) return void (view.isValid && showToast(message || '领取奖励失败！', 1.5));
    const isShown = view.isValid && !!data?.awards.length;
    if (isShown) showAwards(rewardMap(data.awards));
    // The prizes are his even if he has left the screen meanwhile.
    refreshPurse();
    auditionRankController.getAwardRed(() => {
      if (view.isValid) done();
      UIEmit.emit('roomList', 'updateAuditionBtnRed');
    });
    return isShown;
  });
}

/** Leads into the audition's room that suits the player's gold. */
export function goAuditionMatchRoom(): void {
  const room = RoomData.getRecommendRoomInfoBySr(GameIDList.MWSK, true);
  const isFound = !!room && typeof room === 'object';
  HallData.setEnterGameId(isFound ? (room.gameId ?? 0) : 0);
  if (isFound) UIEmit.emit('hall', 'checkJoinRoom', room, true);
  else if (room === NoRoom.tooPoor) UIEmit.emit('hall', 'enterRoomMinscore');
  else if (room === NoRoom.between) showToast('进入房间失败，请您稍后继续！', 1);
  else showMessage(room === NoRoom.tooRich ? '您太富有了，请选择其他房间！' : '未找到合适的房间！');
}
