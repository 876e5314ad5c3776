import { setDesignSize } from '#engine';
import { fitToPad, newPadFit } from '#framework/screen/padFit';

/** Fits the design to windows of other shapes. */
export const ScreenUtil = {
  ...newPadFit(),

  /** Keeps the design's width in windows that are squarer than it. */
  initScreenSizePad(): void {
    if (fitToPad(ScreenUtil) || !ScreenUtil.bPadSize) return;
    // A browser's window has become wider since the last time.
    setDesignSize(ScreenUtil.nWidth, ScreenUtil.nHeight, 'fixed-height');
    ScreenUtil.bPadSize = false;
    ScreenUtil.nScale = 1;
  },
};
