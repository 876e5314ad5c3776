import { instantiate, type Node, type Prefab, type PrefabAsset } from '#engine';

export type Template = Node | Prefab | PrefabAsset;

export interface Batches<T> {
  /** What is filled: a new filling of it ends one that is still under way. */
  owner: Node;
  template: Template;
  count: number;
  /** The most nodes that are made in one go. */
  size: number;
  fill?: ((item: Node, index: number, data?: T) => void) | null;
  done?: (() => void) | null;
  /** Milliseconds between two batches. */
  pause?: number;
  data?: T[] | null;
  items(): Node[];
  add(item: Node): void;
  /** Hears the items of every batch before they are filled, and then its end. */
  placed?(item: Node): void;
  ended?(): void;
}

const running = new WeakMap<Node, object>();

/**
 * Shows `count` items, filling those that are there and making the missing ones a batch at a time. It waits only
 * after batches that made something, so a list that was built before is renewed at once.
 */
export function fillInBatches<T>(batches: Batches<T>): void {
  const { owner, template, count, size, fill, done, pause = 0, data } = batches;
  const run = {};
  running.set(owner, run);
  const next = (start: number) => {
    if (!owner.isValid || running.get(owner) !== run) return;
    if (start >= count) {
      done?.();
      return;
    }
    const items = batches.items();
    const end = Math.min(start + Math.max(1, size), count);
    for (let i = start; i < end; i++) {
      const item = items[i] ?? instantiate(template);
      if (!items[i]) batches.add(item);
      item.name = `item_${i + 1}`;
      item.active = true;
      batches.placed?.(item);
      fill?.(item, i, data?.[i]);
    }
    batches.ended?.();
    if (end > items.length) setTimeout(() => next(end), pause);
    else next(end);
  };
  for (const extra of batches.items().slice(Math.max(0, count))) extra.active = false;
  next(0);
}
