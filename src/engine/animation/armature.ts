import { component } from '../component';
import type { Play } from './play';
import { PuppetPlayer } from './puppetPlayer';

/** The display of the second skeletal runtime. It reports a completion when all rounds have been played. */
@component('Armature')
export class Armature extends PuppetPlayer {
  /** The armature of the data that is shown. */
  armatureName = '';

  /** Plays an animation a number of times; 0 means without end. */
  play(name: string, times = 0): Play {
    return this.begin(name, times || Number.POSITIVE_INFINITY);
  }

  protected completes(entry: Play): boolean {
    return entry.over;
  }
}
