import { safeArea, visible } from '#engine';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';

export const PlatformUtil = {
  /** On iPhones only the side insets count: the screens reach over the gesture bar and the upper edge. */
  init(): void {
    if (pcFrame.PLATFORM !== Platform.IOS_MOBILE) return;
    const engineArea = safeArea.get;
    safeArea.get = () => ({ ...engineArea(), y: 0, height: visible.height });
  },
};
