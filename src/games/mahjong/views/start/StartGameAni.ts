import { Component, component, engineEvents, fields, Skeleton, stopTweens, tween } from '#engine';
import { HeadView } from '#games/common/views/head/index';
import { tell } from '../../model/bus';
import { TableData2 } from '../../model/table/TableData2';
import { Underway } from '../effects/Underway';
import { showHead } from '../seats/showHead';

/** By local seat: where a head waits unseen, and where it meets the others. */
const WAYS = [
  { far: { x: -900, y: 0 }, near: { x: -400, y: 0 } },
  { far: { x: 0, y: -550 }, near: { x: 0, y: -250 } },
  { far: { x: 900, y: 0 }, near: { x: 400, y: 0 } },
  { far: { x: 0, y: 550 }, near: { x: 0, y: 250 } },
];

/** Opens a hand, and holds the dice back until it has ended. */
@component('StartGameAni_42092')
export class StartGameAni extends fields(Component, { opening: Skeleton, playerHeads: [HeadView] }) {
  private underway!: Underway;

  override onLoad(): void {
    this.underway = new Underway();
    this.opening.setEventListener((_, { name }) => this.moveHeads(name === 'add_img_e1'));
    engineEvents.on('hide', () => this.underway.finish(), this);
  }

  /** A replay that jumps ahead hides it before its end. */
  override onDisable(): void {
    this.underway.drop();
  }

  override onDestroy(): void {
    engineEvents.off('hide', undefined, this);
  }

  updateContent(): void {
    this.underway.drop();
    this.playerHeads.forEach((head, local) => {
      const player = TableData2.getPlayerByLocalSeat(local);
      if (player) showHead(head, player);
      else console.log(`a hand begins without a player at local seat ${local}`);
      stopTweens(head.node);
      Object.assign(head.node, WAYS[local].far, { opacity: 0 });
    });
    this.underway.play(this.opening, () => this.handOver());
  }

  private moveHeads(isInwards: boolean): void {
    this.playerHeads.forEach(({ node }, local) => {
      const { far, near } = WAYS[local];
      if (isInwards)
        tween(node)
          .to(0.1, { ...near, opacity: 255 }, 'quadOut')
          .start();
      else
        tween(node)
          .to(0.2, { ...far, opacity: 0 }, 'quadIn')
          .start();
    });
  }

  private handOver(): void {
    tell('aniLayer', 'showRoomRuleTip');
    tell('gameCenter', 'startAniEnd');
    this.node.active = false;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    startGameAni_42092: StartGameAni;
  }
}
