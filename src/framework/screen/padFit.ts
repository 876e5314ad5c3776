import { setDesignSize, windowSize } from '#engine';

/** The design size, and what a window that is squarer than it has made of it. */
export const newPadFit = () => ({
  nWidth: 1334,
  nHeight: 750,
  /** Above 1, the factor by which a background must grow to fill a squarer window. */
  nScale: 1,
  bPadSize: false,
});

/** Keeps the design's width in a window that is squarer than it, and tells whether the window is. */
export function fitToPad(fit: ReturnType<typeof newPadFit>): boolean {
  const ratio = windowSize.width / windowSize.height;
  const designRatio = fit.nWidth / fit.nHeight;
  if (ratio >= designRatio) return false;
  setDesignSize(fit.nWidth, fit.nHeight * ratio, 'fixed-width');
  fit.bPadSize = true;
  fit.nScale = designRatio / ratio || 1;
  return true;
}
