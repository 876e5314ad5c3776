/** The arguments of a bus's events, by event name. Without such a table a bus takes any. */
export type EventArgs = Record<string, any[]>;
type Name<M> = keyof M & string;
type Callback = (...args: any[]) => void;
type Callbacks = Record<string, Callback>;

/** Who a subscription belongs to, as a rule a text; `offKey` drops all that an owner has. */
export type OwnerKey = string | number | null | undefined;

/** How every way of subscribing ends. The callback runs on the context, or on the bus when there is none. */
export type Subscriber<A extends unknown[] = any[]> = [
  callback?: ((...args: A) => void) | null,
  context?: unknown,
  kValue?: OwnerKey,
];

interface Listener {
  callback: Callback;
  context: unknown;
  ctx: unknown;
  kValue: OwnerKey;
  once: boolean;
  /** Set by a once-listener's call: a dispatch that began before its removal may reach it again. */
  spent: boolean;
}

/**
 * The client's event bus. A dispatch walks the very list that the name holds when it begins, up to the length of
 * that moment. So additions are made in place, while a removal leaves the old list as it is and sets a new one.
 */
export class Events<M extends EventArgs = EventArgs> {
  static _instanceMap = new Map<string, Events>();

  /** The shared bus of a name. "def" carries the lobby connection, the UI bus and the controllers' channels. */
  static new(name = 'def'): Events {
    let bus = Events._instanceMap.get(name);
    if (!bus) Events._instanceMap.set(name, (bus = new this()));
    return bus;
  }

  _events = new Map<string, Listener[]>();
  /** What `pause` has set aside. */
  _cloneEvents = new Map<string, Listener[]>();
  /** The buses on which this one has subscribed. */
  _listeners = new Set<Events<any>>();

  on<K extends Name<M>>(name: K, ...by: Subscriber<M[K]>): this;
  on(callbacks: Callbacks, context?: unknown, kValue?: OwnerKey): this;
  on(name: string | Callbacks, ...by: Subscriber): this {
    return this.each('on', name, by) ?? this.add(name as string, by);
  }

  once<K extends Name<M>>(name: K, ...by: Subscriber<M[K]>): this;
  once(callbacks: Callbacks, context?: unknown, kValue?: OwnerKey): this;
  once(name: string | Callbacks, ...by: Subscriber): this {
    return this.each('once', name, by) ?? this.add(name as string, by, true);
  }

  /** Each criterion that is given must match; without a name every name is searched. */
  off(name?: Name<M> | null, callback?: Callback | null, context?: unknown): this;
  off(callbacks: Callbacks, context?: unknown): this;
  off(name?: string | Callbacks | null, ...by: Subscriber): this {
    const [callback, context] = by;
    const matches = (l: Listener) =>
      (callback == null || l.callback === callback) && (context == null || l.context === context);
    return (name != null && this.each('off', name, by)) || this.remove(matches, name as string | undefined);
  }

  offKey(kValue: OwnerKey): this {
    return this.remove(l => l.kValue === kValue);
  }

  trigger<K extends Name<M>>(name: K, ...args: M[K]): this {
    const list = this._events.get(name);
    if (list) this.dispatch(name, list, args);
    else if (hasBlank(name)) {
      for (const one of split(name)) this.trigger(one as K, ...args);
      return this;
    }
    const all = this._events.get('all');
    if (all) this.dispatch('all', all, [name, ...args]);
    return this;
  }

  /** Calls the listener in one slot only. */
  triggerByIdx<K extends Name<M>>(name: K, idx: number, ...args: M[K]): this {
    const listener = this._events.get(name)?.[idx];
    if (listener) this.call(name, listener, args);
    return this;
  }

  /** Subscribes only when the name has no listeners yet. */
  bindFirst<K extends Name<M>>(name: K, ...by: Subscriber<M[K]>): this {
    return this._events.has(name) ? this : this.add(name, by);
  }

  /** Takes slot 0, whoever had it; the other slots stay. */
  bindLast<K extends Name<M>>(name: K, ...by: Subscriber<M[K]>): this {
    return this.replace(name, 0, by);
  }

  /** Replaces the first listener of the same owner in its slot, or appends. */
  bindLastByKey<K extends Name<M>>(name: K, ...by: Subscriber<M[K]>): this {
    return this.replace(name, this._events.get(name)?.findIndex(l => sameOwner(l.kValue, by[2])) ?? -1, by);
  }

  /** Until `resume` nothing is delivered, and nothing is kept for later. */
  pause(): this {
    for (const [name, list] of this._events)
      if (!this._cloneEvents.has(name)) this._cloneEvents.set(name, list);
    return this.clear();
  }

  /** The lists from before the pause come back, in place of what was subscribed to their names meanwhile. */
  resume(): this {
    for (const [name, list] of this._cloneEvents) this._events.set(name, list);
    this._cloneEvents = new Map();
    return this;
  }

  clear(): this {
    this._events = new Map();
    return this;
  }

  listenTo(other: Events<any>, name: string, ...by: Subscriber): this {
    return this.listen('on', other, name, by);
  }

  listenToOnce(other: Events<any>, name: string, ...by: Subscriber): this {
    return this.listen('once', other, name, by);
  }

  listenToFirst(other: Events<any>, name: string, ...by: Subscriber): this {
    return this.listen('bindFirst', other, name, by);
  }

  listenToNew(other: Events<any>, name: string, ...by: Subscriber): this {
    return this.listen('bindLast', other, name, by);
  }

  listenOffKey(other: Events<any>, kValue: OwnerKey): this {
    this._listeners.add(other);
    other.offKey(kValue);
    return this;
  }

  /** Drops what this bus, as the context, has subscribed on the buses it listens to. */
  stopListening(other?: Events<any> | null, name?: string | null, callback?: Callback | null): this {
    const buses = new Set(this._listeners);
    if (other) buses.add(other);
    for (const bus of buses) bus.off(name, callback, this);
    if (name == null && callback == null) this._listeners.clear();
    return this;
  }

  bind = this.on;
  bindOnce = this.once;
  unbind = this.off;
  eventsPause = this.pause;
  eventsResume = this.resume;

  private dispatch(name: string, list: Listener[], args: unknown[]): void {
    for (let i = 0, n = list.length; i < n; i++) this.call(name, list[i], args);
  }

  private call(name: string, listener: Listener, args: unknown[]): void {
    if (listener.once) {
      if (listener.spent) return;
      listener.spent = true;
      this.remove(l => l === listener, name);
    }
    listener.callback.apply(listener.ctx, args);
  }

  private add(name: string, by: Subscriber, once = false): this {
    return this.replace(name, this._events.get(name)?.length ?? 0, by, once);
  }

  private replace(name: string, slot: number, [callback, context, kValue]: Subscriber, once = false): this {
    if (!callback) return this;
    let list = this._events.get(name);
    if (!list) this._events.set(name, (list = []));
    list[slot < 0 ? list.length : slot] = {
      callback,
      context,
      ctx: context ?? this,
      kValue,
      once,
      spent: false,
    };
    return this;
  }

  private remove(gone: (l: Listener) => boolean, name?: string | null): this {
    for (const one of name == null ? [...this._events.keys()] : [name]) {
      const list = this._events.get(one);
      const left = list?.filter(l => !gone(l));
      if (!left?.length) this._events.delete(one);
      else if (left.length < list!.length) this._events.set(one, left);
    }
    return this;
  }

  /** Serves the forms that name several events: a map of callbacks, or names between blanks. Nothing for one name. */
  private each(operation: 'on' | 'once' | 'off', name: string | Callbacks, by: Subscriber): this | undefined {
    const run = this[operation] as (name: string, ...by: unknown[]) => this;
    if (typeof name === 'object') for (const one in name) run.call(this, one, name[one], ...by);
    else if (hasBlank(name)) for (const one of split(name)) run.call(this, one, by[0], by[1]);
    else return undefined;
    return this;
  }

  private listen(
    operation: 'on' | 'once' | 'bindFirst' | 'bindLast',
    other: Events<any>,
    name: string,
    [callback, context, kValue]: Subscriber,
  ): this {
    this._listeners.add(other);
    // A text in the context's place is the owner key, and the listening bus the context.
    if (typeof context === 'string' && kValue == null) other[operation](name, callback, this, context);
    else other[operation](name, callback, context, kValue);
    return this;
  }
}

const hasBlank = (name: string): boolean => /\s/.test(name);
const split = (name: string): string[] => name.split(/\s+/).filter(Boolean);

/** A number and its text are one key, and so are all absent keys. */
const sameOwner = (a: OwnerKey, b: OwnerKey): boolean =>
  a == null || b == null ? a == null && b == null : String(a) === String(b);
