import { engineEvents, setDesignSize, windowSize } from '#engine';
import { fitToPad, newPadFit } from './padFit';

/** Hears whether the window is wide, whether this comes from a resize, and the new width (0 in the first report). */
type WidthListener = (isWide: boolean, isResize: boolean, width: number) => void;

const WIDE = 1280;

let stopListening = () => {};

/** Fits the design to windows of other shapes. */
export const ScreenUtil = {
  ...newPadFit(),

  /** One design unit becomes one pixel of the window. */
  initScreenSize(): void {
    setDesignSize(windowSize.width, windowSize.height, 'show-all');
  },

  /** Keeps the design's width in windows that are squarer than it. */
  initScreenSizePad(): void {
    fitToPad(ScreenUtil);
  },

  /** Reports the width of the window now and after every resize, and lets the design follow the window. */
  listenScreenSize(cb: WidthListener): void {
    stopListening();
    console.log('设置屏幕数据', windowSize.width, windowSize.height);
    const onResize = () => {
      const { width, height } = windowSize;
      console.log('屏幕变化', width, height);
      ScreenUtil.initScreenSize();
      cb(width >= WIDE, true, width);
    };
    engineEvents.on('window-resize', onResize);
    stopListening = () => engineEvents.off('window-resize', onResize);
    cb(windowSize.width >= WIDE, false, 0);
  },
};
