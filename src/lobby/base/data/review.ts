import { getUniqueName, isAndroidGW, isIOS, isWeChatMode } from '#framework/util/builds';
import { checkVersion } from '#framework/util/version';
import { getTotalRound, getUserRegisterDay } from './lobbyRecord';
import { getTreeExtInfo } from './treeSettings';

/** Players of the iPhone's mini-game who have been here longer, and have played more, than the store's testers. */
export function isWeChatIosWhiteList(): boolean {
  const days = getTreeExtInfo('WECHAT_IOS_REGISTER_DAY');
  const rounds = getTreeExtInfo('WECHAT_IOS_TOTAL_ROUND');
  return !!days && !!rounds && getUserRegisterDay() > Number(days) && getTotalRound() > Number(rounds);
}

/** A store may be checking this version: it is newer than the last one that the server calls approved. */
export function isInReview(): boolean {
  if (isAndroidGW()) return false;
  const approved = getTreeExtInfo(getUniqueName());
  if (!approved) return true;
  return (isWeChatMode() && isIOS() && !isWeChatIosWhiteList()) || checkVersion(approved);
}
