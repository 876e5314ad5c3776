import { EditBox, keyboard, type Point, pointer, visible } from '#engine';
import { Tappable } from '#engine/widgets/tappable';
import type { Random } from '../../practice/gateway/random';
import type { Time } from '../stage/time';
import type { Curiosity } from './Curiosity';
import type { Target } from './look';
import { fancied, type Mood } from './moods';
import { fillForm } from './typing';

const FINGER = 1;
const SLIDE_STEPS = 4;
/** Seconds. */
const HOLD = 0.8;
/** How often he turns to another app, unless his mood says otherwise. */
const RESTLESSNESS = 0.002;

/** What he sees, and can turn away from. */
interface Screen {
  glance(): Target[];
  hide(): void;
  show(): void;
}

/** A player who knows next to nothing of the game, and tries everything. */
export class Monkey {
  mood: Mood = {};

  constructor(
    private readonly screen: Screen,
    private readonly time: Time,
    private readonly random: Random,
    private readonly curiosity: Curiosity,
    private readonly note: (text: string) => void,
  ) {}

  /** Does one thing, and takes his time after it. */
  async act(): Promise<void> {
    const targets = this.screen.glance();
    const wanted = fancied(targets, this.mood, this.random);
    const lot = this.random();
    if (this.random() < (this.mood.restlessness ?? RESTLESSNESS)) await this.leaveApp();
    else if (lot < 0.01) this.pressBackKey();
    else if (lot < 0.03 || !wanted.length) await this.tapAnywhere();
    else await this.touch(this.curiosity.choose(wanted, targets, this.random));
    await this.time.pass(this.pause());
  }

  /** Seconds: mostly until the screen has followed, but at times too soon for it, and at times he looks away. */
  private pause(): number {
    const lot = this.random();
    if (lot < 0.1) return this.random.between(0, 0.2);
    if (lot > 0.998) return this.random.between(60, 240);
    return lot < 0.98 ? this.random.between(0.3, 1.5) : this.random.between(3, 20);
  }

  private async touch(target: Target): Promise<void> {
    const lot = this.random();
    const isButton = !!target.node.getComponent(Tappable);
    const slides = lot < (isButton ? 0.03 : 0.4);
    this.note(`${slides ? 'slide' : 'tap'} ${target.name}`);
    if (slides) return this.slide(target);
    await this.tap(target, lot > (isButton ? 0.98 : 0.8) ? HOLD : 0);
    // A button has to stand a second tap, and a tile needs one.
    if (this.random() < (isButton ? 0.05 : 0.5)) {
      await this.time.pass(this.random.between(0, isButton ? 0.1 : 0.5));
      await this.tap(target);
    }
    const box = target.node.getComponent(EditBox);
    if (box?.isEditing) fillForm(box, this.random);
  }

  async tap({ x, y }: Point, heldFor = 0): Promise<void> {
    pointer('start', FINGER, x, y);
    await this.time.pass(heldFor + this.random.between(0, 0.1));
    // Some tips last only while the finger rests.
    if (heldFor) this.screen.glance();
    pointer('end', FINGER, x, y);
  }

  private async slide({ x, y }: Point): Promise<void> {
    const [dx, dy] = [this.random.between(-120, 120), this.random.between(-100, 100)];
    pointer('start', FINGER, x, y);
    for (let step = 1; step <= SLIDE_STEPS; step++) {
      await this.time.pass(0.05);
      pointer('move', FINGER, x + step * dx, y + step * dy);
    }
    pointer('end', FINGER, x + SLIDE_STEPS * dx, y + SLIDE_STEPS * dy);
  }

  private tapAnywhere(): Promise<void> {
    const [x, y] = [visible.width, visible.height].map(side => Math.round((this.random() - 0.5) * side));
    this.note(`tap at ${x}, ${y}`);
    return this.tap({ x, y });
  }

  private pressBackKey(): void {
    this.note('back key');
    keyboard('down', 'Escape');
    keyboard('up', 'Escape');
  }

  private async leaveApp(): Promise<void> {
    this.note('leaves the app');
    this.screen.hide();
    await this.time.pass(this.random.between(1, 60));
    this.screen.show();
  }
}
