import {
  isAndroidGW,
  isAndroidMode,
  isHuaWei,
  isOppo,
  isSkAppStore,
  isTPMJ,
  isTPMJWeChatMode,
  isVivo,
  isXiaoMi,
  isYsdk,
} from '#framework/util/builds';
import { GameInfoList, type Offer } from '../data/gameInfoList';
import { isInReview } from '../data/review';

const inAppStoreReview = (): boolean => isInReview() && isSkAppStore();

const shuangKou = () => !(isTPMJ() && isXiaoMi());
const tupalo = () => isTPMJ() || !isXiaoMi();

/** Stores and editions allow some games, and hide others while they check the app. */
const rules: Record<Offer, () => boolean> = {
  shuangKou,
  cards: () => !isTPMJWeChatMode() && !inAppStoreReview() && !(isXiaoMi() && isAndroidMode()),
  wetbo: () => !isTPMJWeChatMode() && shuangKou() && !inAppStoreReview(),
  tupalo,
  gorva: () => !isTPMJWeChatMode() && tupalo() && !inAppStoreReview(),
  tresmo: () => !isXiaoMi() && !inAppStoreReview(),
  fishing: () =>
    isAndroidMode() &&
    !isTPMJWeChatMode() &&
    !(isOppo() || isYsdk() || isXiaoMi() || isVivo()) &&
    (isHuaWei() || !isInReview()),
  web: () => isAndroidGW() && !isInReview() && !isSkAppStore(),
  nowhere: () => false,
};

export function mayShow(gameId: number | string): boolean {
  const game = GameInfoList[gameId];
  return !!game && rules[game.offered]();
}
