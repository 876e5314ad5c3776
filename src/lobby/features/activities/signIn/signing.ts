import type { Component } from '#engine';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { dailySignInController } from './dailySignInController';
import { SignInType } from './dailySignInData';
import { signAwardMap } from './signDays';

/** Signs a day and shows its awards, or why there are none. */
export function sign(screen: Component, type: SignInType, signed: () => void): void {
  dailySignInController.getBuySignInAndReSignInInfo(type, (code, data, reply) => {
    if (!screen.isValid) return false;
    const fallback = type === SignInType.signIn ? '系统异常，请稍后再试~' : undefined;
    if (code !== 0) return showMessage(reply?.message || fallback);
    if (!data?.award) return;
    signed();
    showAwards(signAwardMap([data.award, ...data.vip]));
  });
}
