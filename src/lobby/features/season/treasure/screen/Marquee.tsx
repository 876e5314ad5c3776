import { Component, component, fields, Mask, Node, part, RichText, tween } from '#engine';
import { Icon } from '#kit';
import type { HorseData } from '#lobby/base/marquee/runHorseController';
import { Wine } from '../items/parts';

const WINDOW = 496;
const SECONDS = 8;

/** Tells who has won what, one line after the other. */
@component('TreasureRunHorse')
export class TreasureRunHorse extends fields(Component, { band: Node, line: RichText }) {
  private waiting: readonly HorseData[] = [];

  override onEnable(): void {
    this.schedule(this.tick, 1);
  }

  addHorseData(data: HorseData): void {
    this.waiting = [...this.waiting, data];
  }

  private tick(): void {
    const [next, ...rest] = this.waiting;
    if (!next || this.band.active) return;
    const { node } = this.line;
    this.waiting = rest;
    this.band.active = true;
    this.line.text = next.msg;
    node.x = WINDOW / 2;
    tween(node)
      .to(SECONDS, { x: -WINDOW / 2 - node.width })
      .call(() => Object.assign(this.band, { active: false }))
      .start();
  }
}

export const Marquee = () => (
  <node name="marquee" component={TreasureRunHorse} at={[0, 254]}>
    <Wine name="band" size={[560, 46]} active={false}>
      <Icon icon="sound" width={30} at={[-254, 0]} />
      <node size={[WINDOW, 46]} at={[18, 0]} with={[part(Mask)]}>
        <RichText name="line" fontSize={22} color="#FFFBF0" anchor={[0, 0.5]} />
      </node>
    </Wine>
  </node>
);
