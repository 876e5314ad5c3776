import { aiHeadController } from '../../later';
import type { TopPanelView } from './topPanelView';

/** Decides which entries of the top bar this build offers. */
export const hallTopPresenter = {
  _topView: null as TopPanelView | null,

  initTopLayer(view: TopPanelView): void {
    this._topView = view;
  },

  checkNormalShowUI(): void {
    this._topView?.setUpdateNoticeBtnVisible(false);
    this._topView?.setShakeBtnVisible(true);
    if (aiHeadController.canUseAiHead()) this._topView?.setUpdateAiHeadTipVisible(true);
  },
};
