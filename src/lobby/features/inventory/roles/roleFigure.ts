import { Component, component, fields, puppetFor, Skeleton, stopTweens, tween } from '#engine';
import { Pose, withoutRibbon } from './figures';
import { RoleConfig } from './roleConfig';

/** One idle round in so many is followed by the other idle animation. */
const MUSES_ONE_IN = 4;
const SLIDE = 40;

/** A role at full height, alive. */
@component('RoleFigure')
export class RoleFigure extends fields(Component, { skeleton: Skeleton }) {
  hasRibbon = true;
  private roleId = 0;

  /** One that is not in the catalogue leaves the figure as it is. */
  show(roleId: number): void {
    const role = RoleConfig.role[roleId];
    if (!role || roleId === this.roleId) return;
    if (this.roleId) this.slideIn();
    this.roleId = roleId;
    const puppet = puppetFor('hall', role.spine);
    this.skeleton.puppet = this.hasRibbon ? puppet : withoutRibbon(puppet);
    this.skeleton.setCompleteListener(({ name }) => this.goOn(name));
    this.play(Pose.idle);
  }

  greet(): void {
    if (this.roleId) this.play(Pose.greeting);
  }

  private goOn(ended: string): void {
    const muses = ended === Pose.idle && Math.floor(Math.random() * MUSES_ONE_IN) === 0;
    this.play(muses ? Pose.musing : Pose.idle);
  }

  private play(pose: string): void {
    this.skeleton.setAnimation(0, pose);
  }

  private slideIn(): void {
    const { node } = this.skeleton;
    stopTweens(node);
    Object.assign(node, { x: SLIDE, opacity: 0 });
    tween(node).to(0.22, { x: 0, opacity: 255 }, 'cubicOut').start();
  }
}
