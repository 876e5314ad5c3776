import { ActivityClient } from './activityClient';
import type { Reply } from './answers';

/** Draws that are free, earned by tasks, or for sale. */
interface ShakeOffer {
  isBuy: number;
  freeLeft: number;
  taskLeft: number;
}

/** The shaking game. */
class ShakeActController extends ActivityClient<{ getActInfo: [offer: ShakeOffer] }> {
  readonly className = 'ShakeActController';

  /** Its listeners stay. */
  override init(): void {}

  getActInfo(answer?: (reply: Reply<ShakeOffer>) => void): void {
    this.ask<ShakeOffer>('api/696', { typeid: 696 }, reply => {
      if (reply.code === 0 && reply.data) this.HandleMsg('getActInfo', reply.data);
      answer?.(reply);
    });
  }
}

export const shakeActController = new ShakeActController();
