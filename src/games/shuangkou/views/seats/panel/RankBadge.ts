import { Component, component, fields, type Point, Skeleton, stopTweens, toLocal, tween } from '#engine';
import { playEffect, SoundConfig } from '../../../model/SoundConfig';
import { rankAnimation } from '../puppets';

/** The place in which a player has gone out. */
@component('RankBadge_42038')
export class RankBadge extends fields(Component, { rankNum: Skeleton }) {
  /** The first place is 0. */
  show(order: number): void {
    this.hide();
    this.rankNum.node.active = true;
    this.rankNum.setAnimation(0, rankAnimation(order));
  }

  /** Shows the first place at a point of the scene, and then takes it home. */
  celebrate(at: Point): void {
    const { rankNum } = this;
    this.hide();
    playEffect(SoundConfig.touYouEff);
    Object.assign(rankNum.node, { active: true }, toLocal(this.node, at));
    rankNum.setAnimation(0, 'ani1_d1m_1');
    const goHome = tween(rankNum.node)
      .to(0.23, { x: 0, y: 0 }, 'quadInOut')
      .call(() => this.show(0));
    rankNum.setEventListener(() => goHome.start());
  }

  hide(): void {
    const { node } = this.rankNum;
    stopTweens(node);
    Object.assign(node, { active: false, x: 0, y: 0 });
  }
}
