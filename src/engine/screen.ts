import { engineEvents } from './engineEvents';
import type { Rect } from './placed';

/** How the design size meets the window: one side is kept, or everything is shown with bars at two edges. */
export type FitPolicy = 'fixed-height' | 'fixed-width' | 'show-all';

export const design = { width: 1334, height: 750, policy: 'fixed-height' as FitPolicy };

/** The window in page pixels. */
export const windowSize = { width: 1334, height: 750 };

/** The visible area in design units and the page pixels that one unit takes. */
export const visible = { width: 1334, height: 750, scale: 1 };

export function setDesignSize(width: number, height: number, policy: FitPolicy): void {
  Object.assign(design, { width, height, policy });
  fitDesign();
}

export function resizeWindow(width: number, height: number): void {
  if (width === windowSize.width && height === windowSize.height) return;
  Object.assign(windowSize, { width, height });
  fitDesign();
  engineEvents.emit('window-resize');
}

function fitDesign(): void {
  const byWidth = windowSize.width / design.width;
  const byHeight = windowSize.height / design.height;
  const scale =
    design.policy === 'fixed-height'
      ? byHeight
      : design.policy === 'fixed-width'
        ? byWidth
        : Math.min(byWidth, byHeight);
  visible.scale = scale;
  visible.width = windowSize.width / scale;
  visible.height = windowSize.height / scale;
  engineEvents.emit('resize');
}

/** The part of the visible area that no notch or gesture bar covers, from the lower left corner; a platform may replace it. */
export const safeArea = {
  get: (): Rect => {
    const inset = readInsets();
    const unit = 1 / visible.scale;
    return {
      x: inset.left * unit,
      y: inset.bottom * unit,
      width: visible.width - (inset.left + inset.right) * unit,
      height: visible.height - (inset.top + inset.bottom) * unit,
    };
  },
};

function readInsets() {
  const style = typeof document === 'undefined' ? null : getComputedStyle(document.documentElement);
  const read = (side: string) => Number.parseFloat(style?.getPropertyValue(`--safe-${side}`) ?? '') || 0;
  return { left: read('left'), right: read('right'), top: read('top'), bottom: read('bottom') };
}
