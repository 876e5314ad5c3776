import { engineEvents, setDesignSize, windowSize } from '#engine';

const WIDE = 1280;

/** Fits the design to windows of other shapes. */
export const ScreenUtil = {
  /** The design size. */
  nWidth: 1334,
  nHeight: 750,
  /** Above 1, the factor by which a background must grow to fill a squarer window. */
  nScale: 1,
  bPadSize: false,

  /** Keeps the design's width in windows that are squarer than it. */
  initScreenSizePad(): void {
    const { nWidth, nHeight, bPadSize } = ScreenUtil;
    const ratio = windowSize.width / windowSize.height;
    const designRatio = nWidth / nHeight;
    if (ratio < designRatio) {
      setDesignSize(nWidth, nHeight * ratio, 'fixed-width');
      ScreenUtil.bPadSize = true;
      ScreenUtil.nScale = designRatio / ratio || 1;
    } else if (bPadSize) {
      // A browser's window has become wider since the last time.
      setDesignSize(nWidth, nHeight, 'fixed-height');
      ScreenUtil.bPadSize = false;
      ScreenUtil.nScale = 1;
    }
  },

  /** One design unit becomes one pixel of the window. */
  initScreenSize(): void {
    setDesignSize(windowSize.width, windowSize.height, 'show-all');
  },

  /** Tells whether the window is wide, now and after every resize, and lets the design follow the window. */
  listenScreenSize(tell: (isWide: boolean, isResize: boolean, width: number) => void): void {
    let { width, height } = windowSize;
    tell(width >= WIDE, false, 0);
    console.log('设置屏幕数据', width, height);
    engineEvents.on('resize', () => {
      // A new design size is reported as a resize too.
      if (windowSize.width === width && windowSize.height === height) return;
      ({ width, height } = windowSize);
      console.log('屏幕变化', width, height);
      ScreenUtil.initScreenSize();
      tell(width >= WIDE, true, width);
    });
  },
};
