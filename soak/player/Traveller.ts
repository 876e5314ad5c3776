import { Toggle } from '#engine';
import type { Random } from '../../practice/gateway/random';
import type { Time } from '../stage/time';
import type { Target } from './look';

interface Screen {
  glance(): Target[];
  openBoxes(): string[];
}

interface Hand {
  tap(target: Target): Promise<void>;
}

/** He answers what he is asked, and closes what stands in his way. */
const ANSWER = / (messageBox\w*|loginTipsLayer): .*ok(btn)?$/i;
const CLOSE = /(?<!feed)(close|closeArea|btnBack)$/i;
/** How likely he taps twice. */
const HASTE = 0.2;

/** A player who knows where he wants to go. */
export class Traveller {
  /** The last message that he has answered. */
  read = '';

  constructor(
    private readonly screen: Screen,
    private readonly hand: Hand,
    private readonly time: Time,
    private readonly random: Random,
    private readonly note: (text: string) => void,
  ) {}

  /** One step on a way, which names what leads there, the last things first. */
  async step(way: readonly RegExp[]): Promise<void> {
    const targets = this.screen.glance().filter(({ node }) => !node.getComponent(Toggle)?.isChecked);
    const next = [ANSWER, ...way, CLOSE].map(wanted => targets.find(({ name }) => wanted.test(name)));
    const target = next.find(one => one);
    if (target) {
      for (const box of this.screen.openBoxes()) this.note((this.read = box));
      this.note(`tap ${target.name}`);
      await this.hand.tap(target);
      if (this.random() < HASTE) {
        await this.time.pass(this.random.between(0, 0.3));
        await this.hand.tap(target);
      }
    }
    await this.time.pass(this.random() < 0.3 ? this.random.between(0, 0.3) : this.random.between(0.3, 1.5));
  }
}
