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
import { GameIDList } from '../data/gameIDList';
import { isInReview } from '../data/review';

const inAppStoreReview = (): boolean => isInReview() && isSkAppStore();

const shuangKou = () => !(isTPMJ() && isXiaoMi());
const cardGame = () => !isTPMJWeChatMode() && !inAppStoreReview() && !(isXiaoMi() && isAndroidMode());

/** Where each game may be offered: stores and editions allow some, and hide others while they check the app. */
const rules = new Map<number, () => boolean>([
  [GameIDList.VQSK, shuangKou],
  [GameIDList.DVSK, shuangKou],
  [GameIDList.MWSK, shuangKou],
  [GameIDList.SKRVD, shuangKou],
  [GameIDList.TPMJ, () => isTPMJ() || !isXiaoMi()],
  [GameIDList.Tresmo, () => !isXiaoMi() && !inAppStoreReview()],
  [GameIDList.NXWTB, () => !isTPMJWeChatMode() && shuangKou() && !inAppStoreReview()],
  [GameIDList.GorvaMah, () => !isTPMJWeChatMode() && (isTPMJ() || !isXiaoMi()) && !inAppStoreReview()],
  [GameIDList.DVDDZ, cardGame],
  [GameIDList.GanDengYan, cardGame],
  [GameIDList.VRNK_H5, () => isAndroidGW() && !isInReview() && !isSkAppStore()],
  [
    GameIDList.Zelofish,
    () =>
      isAndroidMode() &&
      !isTPMJWeChatMode() &&
      !(isOppo() || isYsdk() || isXiaoMi() || isVivo()) &&
      (isHuaWei() || !isInReview()),
  ],
]);

/** A game without a rule is offered nowhere. */
export const mayShow = (gameId: number | string): boolean => rules.get(Number(gameId))?.() ?? false;
