import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';

/** A box with a prize that can be bought. */
class LuckyBoxController extends ActivityClient<{ isShowBtn: [code: number] }> {
  readonly className = 'LuckyBoxController';

  getActivePageShow(): void {
    this.ask('202303/skluckybox/show', {}, read.later, ({ code }) => {
      if (code === 0) this.HandleMsg('isShowBtn', code);
    });
  }
}

export const luckyBoxController = new LuckyBoxController();
