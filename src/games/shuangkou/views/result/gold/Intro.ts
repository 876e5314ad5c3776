import { Component, component, fields, Node, Skeleton, stopTweens, tween, visible } from '#engine';
import { isCutShort } from '../endKinds';
import { type CUES, introName } from './puppets';
import { ResultRow } from './ResultRow';

const OPAQUE = { opacity: 255 };
const FIGURE_X = -450;
/** From the screen's right edge. */
export const FEE_X = -206;

const fadeIn = (node: Node, seconds: number) => tween(node).to(seconds, OPAQUE).start();

/** Brings the parts of the filled result screen in, one after another. */
@component('ResultIntro_42038')
export class Intro extends fields(Component, {
  sky: Skeleton,
  bgAniNode: Skeleton,
  girlNode: Node,
  titleNode: Node,
  itemPlayers: [ResultRow],
  payTxt: Node,
  btnNode: Node,
}) {
  play(endType: number, hasWon: boolean, then: () => void): void {
    const { bgAniNode: board } = this;
    const name = introName(endType, hasWon);
    const parts = this.parts();
    this.hideParts();
    this.sky.setAnimation(0, isCutShort(endType) ? 'calm' : hasWon ? 'win' : 'loss', true);
    board.setAnimation(0, `${name}_1`);
    board.setEventListener((_, cue) => parts[cue.name as keyof typeof CUES]());
    board.setCompleteListener(() => {
      board.setCompleteListener(null);
      board.setAnimation(0, `${name}_2`, true);
      then();
    });
  }

  private hideParts(): void {
    const rows = this.itemPlayers.flatMap(row => [row.node, row.order.node, row.btnIcon]);
    for (const node of [this.girlNode, this.titleNode, this.payTxt, this.btnNode, ...rows]) {
      stopTweens(node);
      node.opacity = 0;
    }
    // Too small for a tap, yet active: the countdown runs on a hidden page too, where no intro plays.
    this.btnNode.scale = 0.01;
  }

  private parts(): Record<keyof typeof CUES, () => void> {
    const { itemPlayers: rows, payTxt, btnNode, girlNode } = this;
    return {
      add_01() {
        rows.forEach(({ node }, k) => {
          node.x = -900;
          tween(node)
            .delay(0.067 * k)
            .to(0.267, { x: 0, ...OPAQUE }, 'cubicOut')
            .start();
        });
      },
      add_02() {
        rows.forEach(({ order: { node } }, k) => {
          node.scale = 2.58;
          tween(node)
            .delay(0.01 * k)
            .to(0.2, { scale: 0.9, ...OPAQUE }, 'quadIn')
            .to(0.37, { scale: 1 }, 'backOut')
            .start();
        });
      },
      add_03() {
        payTxt.x = 20;
        tween(payTxt)
          .to(0.17, { x: FEE_X, ...OPAQUE }, 'cubicOut')
          .start();
      },
      add_04() {
        btnNode.scale = 0.47;
        tween(btnNode)
          .to(0.1, { scale: 1.1, ...OPAQUE })
          .to(0.23, { scale: 1 }, 'quadOut')
          .start();
      },
      add_05: () => fadeIn(this.titleNode, 0.23),
      add_06: () => fadeIn(rows[0].btnIcon, 0.2),
      add_08() {
        girlNode.x = -visible.width / 2 - 400;
        tween(girlNode)
          .to(0.27, { x: FIGURE_X, ...OPAQUE }, 'cubicOut')
          .start();
      },
    };
  }
}
