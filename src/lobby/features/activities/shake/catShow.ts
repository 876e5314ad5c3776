import { Component, component, fields, Node, Skeleton } from '#engine';
import { sound } from '#framework/sound/sound';
import { SoundConfig } from '#lobby/base/data/soundConfig';
import { LEVELS } from './puppets';

type CatState = 'born' | 'waiting' | 'shaking' | 'showingAward' | 'standingBy';

/** The cat, whose animations bring the screen's two panels and take them away. */
@component('CatShow')
export class CatShow extends fields(Component, {
  catAni: Skeleton,
  shakePanel: Node,
  detailLayer: Node,
  bonus: Node,
}) {
  private state: CatState = 'born';
  private level = 1;

  /** Begins anew, without a prize. */
  enter(): void {
    this.showPanel();
    this.play('born', 'animation1', {
      add_img1: () => this.showPanel(this.shakePanel),
      end: () => this.play('waiting', 'animation2'),
    });
  }

  /** Draws a prize of this level. */
  shake(level: number): void {
    this.setLevel(level);
    this.showPanel();
    sound.playEffect(SoundConfig.shake, false, 'hall');
    this.play('shaking', `animation3_${this.level}`, { end: () => this.showAward() });
  }

  /** Stands beside a prize. A draw that is under way ends there by itself. */
  keep(level: number): void {
    this.setLevel(level);
    if (this.state === 'born' || this.state === 'waiting') this.standBy();
  }

  override onDisable(): void {
    this.state = 'born';
  }

  private showAward(): void {
    this.bonus.active = false;
    this.play('showingAward', `animation4_${this.level}`, {
      add_img1: () => this.showPanel(this.detailLayer),
      add_img2: () => (this.bonus.active = true),
      end: () => this.standBy(),
    });
  }

  private standBy(): void {
    this.showPanel(this.detailLayer);
    this.bonus.active = true;
    this.play('standingBy', `animation5_${this.level}`);
  }

  private setLevel(level: number): void {
    this.level = LEVELS.includes(level) ? level : 1;
  }

  private showPanel(shown?: Node): void {
    for (const panel of [this.shakePanel, this.detailLayer]) panel.active = panel === shown;
  }

  /** An animation without events repeats. */
  private play(state: CatState, animation: string, events?: Record<string, () => unknown>): void {
    this.state = state;
    this.catAni.setAnimation(0, animation, !events);
    this.catAni.setEventListener((_, { name }) => events?.[name]?.(), Object.keys(events ?? {}));
  }
}
