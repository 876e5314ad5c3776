import { ActivityClient } from './activityClient';

interface Award {
  red: number;
}

/** Awards for visits, purchases and tasks within a few days. */
class HuiKuiActController extends ActivityClient<{ getAllActInfo: [awards?: Award[]] }> {
  readonly className = 'HuiKuiActController';

  getAllActInfo(): void {
    this.ask<Award[]>('y22/q2/fb/red', {}, ({ code, data }) => {
      if (code === 0) this.HandleMsg('getAllActInfo', data);
    });
  }
}

export const huiKuiActController = new HuiKuiActController();
