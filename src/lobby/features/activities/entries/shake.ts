import { TK_ID } from '#framework/analytics/ids';
import { minutesClock } from '#framework/format/times';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import type { Entry } from '#lobby/base/entries/entry';
import { open, tap, type Way } from '#lobby/base/entries/way';
import { onNewDay } from '#session/newDay';
import { shakeActController } from '../shake/shakeActController';

const way = {
  screen: 'shakeLayer',
  event: [TK_ID.ZW_TK_EVENT_SHAKE_BTN_ICON, '点击摇一摇'],
  sells: true,
  wait: '加载中...',
  moves: true,
} satisfies Way;

/** The shaking game. */
export const shakeEntry = {
  name: 'shakeNode',
  text: '摇一摇',
  icon: 'hall:res/texture/parts/phone',
  isAlways: true,
  dot: 'shakeRedPoint',
  time: 'shakeCountDown',
  opens(tile) {
    tap(way);
    showWaiting(way.wait);
    shakeActController.getActInfo(({ code }) => {
      if (!tile.isValid) return;
      hideWaiting();
      if (code === 0) open(way);
      else showMessage('活动数据异常，请稍后再试~');
    });
  },
  start: (tile): void => onNewDay(tile, () => shakeActController.getActInfo()),
  hears: tile => ({
    onShakeBtn: (): void => tile.tap(),
    showShakeRedPoint: (isShown: boolean): void => tile.showDot(isShown),
    showShakeCountDown(isShown: boolean, seconds = 0): void {
      const tell = (left: number) => tile.showTime(left < 0 ? '' : minutesClock(left));
      if (!isShown) {
        tile.stopCountdown();
        tile.showTime();
      } else if (seconds > 0) tile.countDown(seconds, tell, true);
    },
  }),
} satisfies Entry;
