import { type EventArgs, Events, type OwnerKey } from './events';

/** Gets the message type first, then the message's data. */
export type MsgHandler<M extends EventArgs = EventArgs> = (type: keyof M & string, ...data: any[]) => void;

/** What a listener does at each type of message. False stands for nothing. */
export type MsgHandlers<M extends EventArgs> = { readonly [K in keyof M]?: (...data: M[K]) => unknown };

export interface Follower {
  readonly className: string;
  readonly isValid?: boolean;
}

/**
 * The message channel that every controller has: one event of the shared bus, named after the class. So all
 * instances of a class share their listeners.
 */
export abstract class ControllerChannel<M extends EventArgs = EventArgs> {
  abstract readonly className: string;
  readonly evs = Events.new();
  /** Somebody had a handler for the message that is being told. */
  private isHeard = false;

  protected get msgKey(): string {
    return `onHandleMsg${this.className}`;
  }

  /** One listener per owner, as a rule a view's name: subscribing again replaces the earlier one. */
  onHandleMsgNew(callback: MsgHandler<M>, context?: unknown, key?: OwnerKey): void {
    this.evs.bindLastByKey(this.msgKey, callback, context, key);
  }

  onHandleMsg(callback: MsgHandler<M>, context?: unknown, key?: OwnerKey): void {
    this.evs.on(this.msgKey, callback, context, key);
  }

  /** As `onHandleMsgNew`, with a handler for each type that the owner wants to hear. */
  onEach(handlers: MsgHandlers<M>, key: OwnerKey, isThere = (): boolean => true): void {
    const hear: MsgHandler<M> = (type, ...data) => {
      if (!handlers[type] || !isThere()) return;
      if (handlers[type](...(data as M[typeof type])) !== false) this.isHeard = true;
    };
    this.onHandleMsgNew(hear, null, key);
  }

  /** The same for an owner such as a view: once it is no longer valid, it hears nothing. */
  follow(owner: Follower, handlers: MsgHandlers<M>): void {
    this.onEach(handlers, owner.className, () => owner.isValid !== false);
  }

  /** False when nobody has a handler for this type of message, as after a screen has gone. */
  HandleMsg<K extends keyof M & string>(type: K, ...data: M[K]): boolean {
    this.isHeard = false;
    this.evs.trigger(this.msgKey, type, ...data);
    return this.isHeard;
  }

  clear(): void {
    this.evs.off(this.msgKey);
  }
}
