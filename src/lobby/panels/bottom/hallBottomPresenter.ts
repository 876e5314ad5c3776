/*
 * Turns the build checks into visible or hidden entries on the bottom bar. It is a single shared
 * object that remembers the last view given to initBottomLayer(); before that, the ?. calls on the
 * view do nothing.
 */
import {
  isAndroidGW,
  isHuaWei,
  isPlatFormGW,
  isSkAppStore,
  isTPMJ,
  isTPMJWeChatMode,
  isXiaoMi,
} from '#framework/util/builds';
import { HallData } from '../../data/hallData';
import type { BottomPanelView } from './bottomPanelView';

/** Decides which entries of the bottom bar this build offers. */
export const hallBottomPresenter = {
  _bottomView: null as BottomPanelView | null,

  initBottomLayer(view: BottomPanelView): void {
    this._bottomView = view;
  },

  checkNormalShowUI(): void {
    const hasFriends = isPlatFormGW() && !isXiaoMi();
    this._bottomView?.setFriendBtnVisible(hasFriends);
    // Wider than the button's own rule: in WeChat mode HallData gets true even where the button
    // stays hidden.
    HallData.setFriendBtnVisible(hasFriends || isTPMJWeChatMode());
    this._bottomView?.setActiveBtnVisible(true);
    // isHuaWei() alone is enough; the other two builds count only outside WeChat mode.
    if (isHuaWei() || (!isTPMJWeChatMode() && (isSkAppStore() || isAndroidGW())))
      this._bottomView?.setExchangeBtnVisible(true);
  },

  /** The service has told of the battle pass. */
  checkKSLShowUIGQ(): void {
    this._bottomView?.setRivEvivEdavBtnVisible(!(isXiaoMi() && isTPMJ()));
  },
};
