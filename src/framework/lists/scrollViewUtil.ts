import type { Node } from '#engine';
import { Layout } from '#engine/widgets/layout';
import { scrollEvents } from '#engine/widgets/scrollView';
import { fillInBatches, type Template } from './batches';

/** The name of a scroll view's event by the number that its handler receives. */
export const getEventByType = (type: number): string | undefined => scrollEvents[type];

export const ScrollViewUtil = {
  getEventByType,

  /** Fills a content whose layout stands its rows below one another, and makes it as high as they need. */
  setItemsFrameLoad<T>(
    template: Template,
    content: Node,
    count: number,
    size = 5,
    fill?: ((item: Node, index: number, data?: T) => void) | null,
    done?: (() => void) | null,
    pause?: number,
    data?: T[] | null,
  ): void {
    const layout = content.getComponent(Layout);
    const { paddingTop = 0, paddingBottom = 0, spacingY = 0 } = layout ?? {};
    let height = paddingTop + paddingBottom - spacingY;
    fillInBatches({
      owner: content,
      template,
      count,
      size,
      fill,
      done,
      pause,
      data,
      items: () => content.children.filter(c => c.isValid),
      add: item => content.addChild(item),
      placed: item => {
        height += item.height + spacingY;
      },
      ended: () => {
        content.height = height;
      },
    });
  },
};
