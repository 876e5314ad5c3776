export type Task = () => void;
export type QueueKey = string | number;

/** Work that is spread over the frames: each queue runs a few tasks per frame. */
export class TaskQueues {
  private readonly queues = new Map<QueueKey, { tasks: Task[]; perFrame: number }>();

  /** The number per frame holds for the whole queue, from now on. */
  push(task: Task, perFrame: number, key: QueueKey): void {
    const queue = this.queues.get(key) ?? { tasks: [], perFrame };
    this.queues.set(key, queue);
    queue.perFrame = perFrame;
    queue.tasks.push(task);
  }

  run(): void {
    for (const { tasks, perFrame } of this.queues.values()) {
      for (let i = 0; i < perFrame && tasks.length; i++) {
        try {
          tasks.shift()?.();
        } catch (error) {
          console.error(error);
        }
      }
    }
  }

  clear(key: QueueKey): void {
    // The queue may be running.
    this.queues.get(key)?.tasks.splice(0);
    this.queues.delete(key);
  }

  clearAll(): void {
    for (const key of this.queues.keys()) this.clear(key);
  }
}
