import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { visitState } from '#session/visit';
import { readPrize, readShakeAct, type ShakeAct } from './shakeAct';

export const readDraw = read.record({ prize: read.optional(readPrize) });

/** The lucky cat, whose prize is drawn by a shake and can be bought once a day. */
class ShakeActController extends ActivityClient<{ getActInfo: [act: ShakeAct] }> {
  readonly className = 'ShakeActController';
  /** Nothing after a fetch that has failed. */
  readonly known = visitState((): { actInfo?: ShakeAct } => ({}));

  getActInfo(answer?: (reply: Reply<ShakeAct>) => void): void {
    this.ask('api/696', { typeid: 696 }, readShakeAct, reply => {
      const actInfo = reply.code === 0 ? reply.data : undefined;
      this.known.actInfo = actInfo;
      if (actInfo) this.HandleMsg('getActInfo', actInfo);
      answer?.(reply);
    });
  }

  shakeAward(answer: (reply: Reply<read.Read<typeof readDraw>>) => void): void {
    this.post('api/697', { typeid: 697 }, readDraw, answer);
  }
}

export const shakeActController = new ShakeActController();
