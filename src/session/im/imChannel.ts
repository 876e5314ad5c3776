import { ControllerChannel, type MsgHandler } from '#framework/events/controllerChannel';
import type { OwnerKey } from '#framework/events/events';
import { visitState } from '../visit';

/** What the server has pushed. Each listener brings its own reader. */
export type ImNotices = {
  /** Goods that were paid for have arrived: {goods, attach, private_order_no}. */
  respImChargeMessage: [delivery: unknown];
  /** A line for the marquee: {horseType, msg}. */
  RUNHORSE: [line: unknown];
  /** The grand prize match of the day has begun. */
  skdajiangsai: [match: unknown];
  /** {activeid, redcnt} */
  IM_Task_Red_Poing: [points: unknown];
  /** The AI head picture: {type, progress, message}, where type 1 is progress, 2 the end and 3 a failure. */
  Ai_Head_Review: [review: unknown];
};

export type ImMessages = ImNotices & {
  /** The link is ready. */
  respGetIMMsgList: [nothing: ''];
};

/** The notices of the IM service, which all of its managers share. */
export class ImChannel extends ControllerChannel<ImMessages> {
  readonly className = 'ImManager';

  /** Replaces the owner's earlier listener. Listeners without an owner stand beside each other. */
  override onHandleMsgNew(callback: MsgHandler<ImMessages>, context?: unknown, key?: OwnerKey): void {
    if (key == null) this.onHandleMsg(callback, context);
    else super.onHandleMsgNew(callback, context, key);
  }
}

export const imChannel = new ImChannel();

/** What was delivered in this visit. The first can come with the login, when there is no lobby yet to show it. */
export const heard = visitState(() => ({ deliveries: [] as unknown[] }));
