import { Component, component, fields, Skeleton } from '#engine';
import { sound } from '#framework/sound/sound';
import { SoundConfig } from '#lobby/base/data/soundConfig';
import { mainBox, openingBox } from '../items/puppets';

/** The great box in the middle of the scenery. */
@component('TreasureBox')
export class TreasureBox extends fields(Component, { resting: Skeleton, opening: Skeleton }) {
  private whenOpen?: () => void;

  get isOpening(): boolean {
    return !!this.whenOpen;
  }

  /** Comes down, and tells when it is time for the rest of the screen. */
  arrive(landed: () => void): void {
    const { resting } = this;
    this.rest();
    resting.setEventListener(landed);
    resting.setCompleteListener(({ name }) => name === 'animation1' && this.rest());
    resting.setAnimation(0, 'animation1');
  }

  open(whenOpen: () => void): void {
    const { opening, resting } = this;
    this.whenOpen = whenOpen;
    sound.playEffect(SoundConfig.drawSound, false, 'hall');
    resting.node.active = false;
    opening.node.active = true;
    opening.setEventListener(() => this.handOver());
    opening.setCompleteListener(() => this.rest());
    opening.setAnimation(0, 'animation');
  }

  /** Ends an opening early. What was won is shown all the same. */
  rest(): void {
    this.opening.node.active = false;
    this.resting.node.active = true;
    this.resting.setAnimation(0, 'animation2', true);
    this.handOver();
  }

  private handOver(): void {
    const { whenOpen } = this;
    this.whenOpen = undefined;
    whenOpen?.();
  }
}

export const Box = () => (
  <node name="box" component={TreasureBox} scale={0.92} at={[0, 9]}>
    <Skeleton name="resting" puppet={mainBox} />
    <Skeleton name="opening" puppet={openingBox} active={false} />
  </node>
);
