import { Component, component, type Node, type Part, part, stopTweens, type Tween, tween } from '#engine';

const toAndFro = (node: Node, one: Partial<Node>, other: Partial<Node>, seconds: number): Tween<Node> =>
  tween(node)
    .to(seconds / 2, one, 'sineInOut')
    .to(seconds / 2, other, 'sineInOut')
    .repeat();

const motions = {
  unroll(node: Node) {
    node.scaleX = 0.1;
    return tween(node).to(0.26, { scaleX: 1 }, 'cubicOut');
  },
  appear(node: Node, delay: number) {
    Object.assign(node, { scale: 0.7, opacity: 0 });
    return tween(node).delay(delay).set({ opacity: 255 }).to(0.28, { scale: 1 }, 'backOut');
  },
  fade(node: Node, delay: number) {
    node.opacity = 0;
    return tween(node).delay(delay).to(0.14, { opacity: 255 });
  },
  stamp(node: Node, delay: number) {
    Object.assign(node, { scale: 1.8, opacity: 0 });
    return tween(node).delay(delay).to(0.16, { scale: 1, opacity: 255 }, 'quadIn');
  },
  pulse: (node: Node) => toAndFro(node, { scale: 1.04 }, { scale: 1 }, 1.2),
  rock: (node: Node) => toAndFro(node, { angle: 4 }, { angle: -4 }, 1.8),
  float: (node: Node) => toAndFro(node, { y: 6 }, { y: -6 }, 2.4),
  turn: (node: Node) => tween(node).by(20, { angle: -360 }).repeat(),
};

/** Moves its node whenever that is shown. The node has no scale, angle or height of its own. */
@component('Motion')
class Motion extends Component {
  kind: keyof typeof motions = 'appear';
  delay = 0;

  override onEnable(): void {
    motions[this.kind](this.node, this.delay).start();
  }

  override onDisable(): void {
    stopTweens(this.node);
  }
}

/** For a node's `with`. The delay is in seconds, and only for what comes into view. */
export const moving = (kind: Motion['kind'], delay = 0): Part[] => [part(Motion, { kind, delay })];
