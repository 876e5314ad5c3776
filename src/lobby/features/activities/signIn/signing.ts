import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { dailySignInController } from './dailySignInController';
import { SignInType } from './dailySignInData';
import { signAwardMap } from './signDays';

/** A screen that lets no second request go out before the first is answered. */
export interface Signer {
  isAsking: boolean;
  readonly isValid: boolean;
}

/** Signs a day and shows its awards, or why there are none. */
export function sign(screen: Signer, type: SignInType, signed: () => void): void {
  if (screen.isAsking) return;
  screen.isAsking = true;
  dailySignInController.getBuySignInAndReSignInInfo(type, (code, data, reply) => {
    screen.isAsking = false;
    if (!screen.isValid) return;
    const fallback = type === SignInType.signIn ? '系统异常，请稍后再试~' : undefined;
    if (code !== 0) return showMessage(reply?.message || fallback);
    if (!data?.award) return;
    signed();
    showAwards(signAwardMap([data.award, ...data.vip]));
  });
}
