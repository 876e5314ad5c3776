type Listener = { fn: Function; ctx: unknown; once: boolean };

/** Every event name that anybody has listened to so far; what nobody asked for need not be looked for. */
export const askedFor = new Set<string>();

/** Named events of one object. Removing during a dispatch replaces the list, so that a dispatch always ends over the list it began with. */
export class Emitter {
  private lists = new Map<string, Listener[]>();

  on(name: string, fn: Function, ctx?: unknown, once = false): void {
    const list = this.lists.get(name);
    const entry = { fn, ctx, once };
    askedFor.add(name);
    this.lists.set(name, list ? [...list, entry] : [entry]);
  }

  once(name: string, fn: Function, ctx?: unknown): void {
    this.on(name, fn, ctx, true);
  }

  /** Without `fn` every listener of the name goes; a given `ctx` must match as well. */
  off(name: string, fn?: Function, ctx?: unknown): void {
    const left = this.lists
      .get(name)
      ?.filter(l => (fn && l.fn !== fn) || (ctx !== undefined && l.ctx !== ctx));
    if (left?.length) this.lists.set(name, left);
    else this.lists.delete(name);
  }

  has(name: string): boolean {
    return this.lists.has(name);
  }

  emit(name: string, ...args: unknown[]): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (const l of list) {
      if (l.once) this.off(name, l.fn, l.ctx);
      l.fn.apply(l.ctx, args);
    }
  }
}
