import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { visitState } from '#session/visit';
import { readPrize, readShakeAct, type ShakeAct } from './shakeAct';

export const readDraw = read.record({ prize: read.optional(readPrize) });
export type Draw = read.Read<typeof readDraw>;

/** The lucky cat, whose prize is drawn by a shake and can be bought once a day. */
class ShakeActController extends ActivityClient<{ getActInfo: [act: ShakeAct]; shakeAward: [draw: Draw] }> {
  readonly className = 'ShakeActController';
  /** The last answers; nothing after one that has failed. */
  readonly known = visitState((): { actInfo?: ShakeAct; shakeAward?: Draw } => ({}));

  getActInfo(answer?: (reply: Reply<ShakeAct>) => void): void {
    this.ask('api/696', { typeid: 696 }, readShakeAct, reply => {
      const actInfo = reply.code === 0 ? reply.data : undefined;
      this.known.actInfo = actInfo;
      if (actInfo) this.HandleMsg('getActInfo', actInfo);
      answer?.(reply);
    });
  }

  shakeAward(answer: (reply: Reply<Draw>) => void): void {
    this.claim('api/697', { typeid: 697 }, readDraw, reply => {
      const draw = reply.code === 0 ? reply.data : undefined;
      this.known.shakeAward = draw;
      if (draw) {
        // It tells of the earlier prize, which can't be bought any more.
        this.known.actInfo = undefined;
        this.HandleMsg('shakeAward', draw);
      }
      answer(reply);
    });
  }
}

export const shakeActController = new ShakeActController();
