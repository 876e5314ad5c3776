import { engineEvents, setDesignSize, windowSize } from '#engine';

/** Hears whether the window is wide, whether this comes from a resize, and the new width (0 in the first report). */
type WidthListener = (isWide: boolean, isResize: boolean, width: number) => void;

const WIDE = 1280;

let stopListening = () => {};

/** Fits the design to windows of other shapes. */
export const ScreenUtil = {
  nWidth: 1334,
  nHeight: 750,
  /** Above 1, the factor by which a background must grow to fill a squarer window. */
  nScale: 1,
  bPadSize: false,

  /** One design unit becomes one pixel of the window. */
  initScreenSize(): void {
    setDesignSize(windowSize.width, windowSize.height, 'show-all');
  },

  /** Keeps the design's width in windows that are squarer than it. */
  initScreenSizePad(): void {
    const { nWidth, nHeight } = ScreenUtil;
    const ratio = windowSize.width / windowSize.height;
    const designRatio = nWidth / nHeight;
    if (ratio >= designRatio) return;
    setDesignSize(nWidth, nHeight * ratio, 'fixed-width');
    ScreenUtil.bPadSize = true;
    ScreenUtil.nScale = designRatio / ratio || 1;
  },

  /** Reports the width of the window now and after every resize, and lets the design follow the window. */
  listenScreenSize(cb: WidthListener): void {
    stopListening();
    console.log('设置屏幕数据', windowSize.width, windowSize.height);
    let { width, height } = windowSize;
    const onResize = () => {
      // A new design size is reported as a resize too.
      if (windowSize.width === width && windowSize.height === height) return;
      ({ width, height } = windowSize);
      console.log('屏幕变化', width, height);
      ScreenUtil.initScreenSize();
      cb(width >= WIDE, true, width);
    };
    engineEvents.on('resize', onResize);
    stopListening = () => engineEvents.off('resize', onResize);
    cb(width >= WIDE, false, 0);
  },
};
