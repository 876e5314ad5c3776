import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';

const readAwards = read.list(read.record({ red: read.number }));

/** Awards for visits, purchases and tasks within a few days. */
class HuiKuiActController extends ActivityClient<{ getAllActInfo: [awards: read.Read<typeof readAwards>] }> {
  readonly className = 'HuiKuiActController';

  getAllActInfo(): void {
    this.ask('y22/q2/fb/red', {}, readAwards, ({ code, data = [] }) => {
      if (code === 0) this.HandleMsg('getAllActInfo', data);
    });
  }
}

export const huiKuiActController = new HuiKuiActController();
