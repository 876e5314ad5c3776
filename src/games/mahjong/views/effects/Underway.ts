import type { Skeleton, Tween } from '#engine';
import { UserData } from '#session/userData';

interface Action {
  /** Takes it off the screen. */
  remove(): void;
  /** What has been waiting for its end. */
  next?(): void;
}

/** The effects that are running, each with its own completion. A hidden page has no frames: there they end at once. */
export class Underway {
  private readonly actions = new Set<Action>();

  /** Shows a skeleton for the length of its animation. */
  play(effect: Skeleton, next?: () => void): void {
    const remove = () => {
      effect.stop();
      effect.node.active = false;
    };
    this.begin({ remove, next }, end => {
      effect.node.active = true;
      effect.setCompleteListener(end);
      effect.setAnimation(0, 'animation');
    });
  }

  /** Runs a tween on a node that is destroyed afterwards. Gives what ends it early. */
  run<T extends { destroy(): void }>(motion: Tween<T>, next?: () => void): () => void {
    return this.begin({ remove: () => motion.target.destroy(), next }, end => motion.call(end).start());
  }

  /** Skips to the end of everything. */
  finish(): void {
    for (const action of [...this.actions]) this.end(action);
  }

  /** Ends everything, and nothing follows. */
  drop(): void {
    for (const action of this.actions) action.remove();
    this.actions.clear();
  }

  private begin(action: Action, start: (end: () => void) => void): () => void {
    const end = () => this.end(action);
    this.actions.add(action);
    if (UserData.isBackground) end();
    else start(end);
    return end;
  }

  private end(action: Action): void {
    if (!this.actions.delete(action)) return;
    action.remove();
    action.next?.();
  }
}
