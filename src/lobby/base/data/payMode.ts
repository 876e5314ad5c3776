import { hideWaiting } from '#framework/ui/waiting';
import { isIOS, isWeChatMode } from '#framework/util/builds';
import { PayMode } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { OK_OR_CANCEL, showTip } from '../boxes/openBoxes';
import { openShop } from '../screens/openScreen';
import { getLobbyUserAwardInfo } from './lobbyRecord';
import { isInReview } from './review';

// With what the player pays. `HallData` offers all of this as its own.

/** An iPhone's mini-game may not sell for money while the store checks it. */
export const isWeChatIosInview = (): boolean => isWeChatMode() && isIOS() && isInReview();

/** For the goods of the offers, one of `PayMode`. Ten diamonds cost a yuan. */
export const getExchangeRechargeInfo = (): number =>
  isWeChatIosInview() ? PayMode.diamonds : getLobbyUserAwardInfo().nZSCharge || PayMode.money;

export const isExchangeRechargeMode = (): boolean => getExchangeRechargeInfo() === PayMode.diamonds;

/** Offers diamonds where there is no other way to pay. False elsewhere, where nothing is shown. */
export function showInviewPayMessageTip(): boolean {
  if (!isWeChatIosInview()) return false;
  const toShop = () => {
    hideWaiting();
    openShop('zuanshi');
  };
  showTip('钻石不足，立刻补充一些？', OK_OR_CANCEL, toShop, hideWaiting);
  return true;
}

sanFangFuManager.getInstance().offersDiamonds = showInviewPayMessageTip;
