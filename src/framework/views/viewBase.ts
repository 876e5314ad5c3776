import { component, type Node } from '#engine';
import { playClick } from '../sound/playClick';
import { Closable } from './closable';
import { namedNodes } from './namedNodes';
import { type QueueKey, type Task, TaskQueues } from './taskQueues';

/** Not a field, because a copied view must not share it. */
const queuesOf = new WeakMap<ViewBase, TaskQueues>();

/** The base of views that build up their content over several frames. */
@component('ViewBase')
export class ViewBase extends Closable {
  /** The nodes whose names contain "ZW_" by name, and the view's own one. */
  view: Record<string, Node> = {};

  override onLoad(): void {
    this.loadView();
  }

  loadView(): void {
    if (this.node.isValid) this.view = { ...namedNodes(this.node), [this.node.name]: this.node };
  }

  override update(_dt: number): void {
    queuesOf.get(this)?.run();
  }

  override onDestroy(): void {
    this.clearAllTaskQueue();
  }

  /** Runs the task in one of the next frames, in its turn. */
  pushTaskQueue(task: Task, perFrame = 1, key: QueueKey = 0): void {
    const queues = queuesOf.get(this) ?? new TaskQueues();
    queuesOf.set(this, queues);
    queues.push(task, perFrame, key);
  }

  clearTaskQueue(key: QueueKey = 0): void {
    queuesOf.get(this)?.clear(key);
  }

  clearAllTaskQueue(): void {
    queuesOf.get(this)?.clearAll();
  }

  playBtnSound(): void {
    playClick();
  }
}
