import { component } from '../component';
import type { Play } from './play';
import { PuppetPlayer } from './puppetPlayer';

export type { SkeletonData } from './puppetPlayer';

/** A skeletal animation. It reports a completion after every round. */
@component('Skeleton')
export class Skeleton extends PuppetPlayer {
  /** Plays an animation once, for ever or a number of times. Every skeleton has the one track 0. */
  setAnimation(_track: number, name: string, loop: boolean | number = false): Play {
    return this.begin(name, loop === true ? Number.POSITIVE_INFINITY : Number(loop) || 1);
  }

  protected completes(): boolean {
    return true;
  }
}
