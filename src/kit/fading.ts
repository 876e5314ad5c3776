import { Component, clamp, component, part, ScrollView } from '#engine';

/** Of a higher row, so much is enough to be seen clearly. */
const ENOUGH = 100;
/** Rows of which less than this share is in view are not seen at all. */
const HIDDEN = 0.3;

/** Rows fade as they leave the view, so that none looks cut. */
@component('FadingRows')
class FadingRows extends Component {
  override lateUpdate(): void {
    const { content, view } = this.getComponent(ScrollView)!;
    const bottom = -view.anchorY * view.height - content.y;
    const top = bottom + view.height;
    for (const row of content.children) {
      if (!row.height) continue;
      const from = row.y - row.anchorY * row.height;
      const seen = Math.min(top, from + row.height) - Math.max(bottom, from);
      const share = seen / Math.min(row.height, ENOUGH);
      row.opacity = 255 * clamp((share - HIDDEN) / (1 - HIDDEN), 0, 1);
    }
  }
}

/** For a list or a scroll box whose rows have no opacity of their own. */
export const fading = part(FadingRows);
