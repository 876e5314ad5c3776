import { Component, component, type Node, type Part, part, toScene } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import type { PrizeFace } from '../awardFaces';
import type { Threshold } from '../records';

/** One chain for showing and hiding, so that a short touch can't leave a tip that was still loading. */
const CHAIN = 'treasureTips';

/** Shows a tip while a finger rests on the node. It claims no touch, so a list around it can be dragged. */
@component('TreasureTouchTipsScript')
class TreasureTouchTipsScript extends Component {
  delay = 0;
  tip: { show(node: Node): void; hide(): void } | null = null;
  private isShown = false;

  override onLoad(): void {
    this.node.on('touch-start', () => this.scheduleOnce(this.rested, this.delay));
    this.node.on('touch-end', this.lifted, this);
    this.node.on('touch-cancel', this.lifted, this);
  }

  override onDisable(): void {
    this.lifted();
  }

  private rested(): void {
    this.isShown = true;
    this.tip?.show(this.node);
  }

  private lifted(): void {
    this.unschedule(this.rested);
    if (this.isShown) this.tip?.hide();
    this.isShown = false;
  }
}

const topOf = (node: Node) => toScene(node, { x: 0, y: node.height / 2 });

export function prizeTip(face: PrizeFace): Part {
  const tip = () => pfbm.async(CHAIN).ui('TreasureTipsDialogView');
  const show = (node: Node) => tip().show().callFun('init', face, topOf(node)).autoTop();
  return part(TreasureTouchTipsScript, { delay: 0.01, tip: { show, hide: () => tip().hide() } });
}

export function thresholdTip(threshold: Threshold): Part {
  const tip = () => pfbm.async(CHAIN).ui('TreasureBoxTipsDialogView');
  const show = (node: Node) => tip().show().callFun('init', threshold, topOf(node)).autoTop();
  return part(TreasureTouchTipsScript, { delay: 0.5, tip: { show, hide: () => tip().hide() } });
}
