import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';

/** Draws that are free, earned by tasks, or for sale. */
const readOffer = read.record({ isBuy: read.code, freeLeft: read.number, taskLeft: read.number });
type ShakeOffer = read.Read<typeof readOffer>;

/** The shaking game. */
class ShakeActController extends ActivityClient<{ getActInfo: [offer: ShakeOffer] }> {
  readonly className = 'ShakeActController';

  /** Its listeners stay. */
  override init(): void {}

  getActInfo(answer?: (reply: Reply<ShakeOffer>) => void): void {
    this.ask('api/696', { typeid: 696 }, readOffer, reply => {
      if (reply.code === 0 && reply.data) this.HandleMsg('getActInfo', reply.data);
      answer?.(reply);
    });
  }
}

export const shakeActController = new ShakeActController();
