import { component, Skeleton } from '#engine';
import { DemoView } from './demoView';

/** Plays every look in turn: once, and then over and over. */
@component('DemoMotion')
export class DemoMotion extends DemoView {
  override start(): void {
    for (const skeleton of this.node.getComponentsInChildren(Skeleton)) {
      skeleton.setCompleteListener(entry => {
        if (entry.name === 'once') skeleton.setAnimation(0, 'on', 4);
        else if (entry.over) skeleton.setAnimation(0, 'once');
      });
      skeleton.setAnimation(0, 'once');
    }
  }
}
