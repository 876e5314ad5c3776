import type { Node } from '#engine';
import type { PageView } from '#engine/widgets/pageView';
import { fillInBatches, type Template } from './batches';
import { getEventByType } from './scrollViewUtil';

export const PageViewUtil = {
  getEventByType,

  /** Fills the pages of a page view. A count of 0 leaves them as they are. */
  setItemsFrameLoad<T>(
    template: Template,
    pageView: PageView,
    count: number,
    size = 1,
    fill?: ((page: Node, index: number, data?: T) => void) | null,
    done?: (() => void) | null,
    pause?: number,
    data?: T[] | null,
  ): void {
    if (count <= 0) {
      done?.();
      return;
    }
    fillInBatches({
      owner: pageView.node,
      template,
      count,
      size,
      fill,
      done,
      pause,
      data,
      items: () => pageView.getPages(),
      add: page => pageView.addPage(page),
    });
  },
};
