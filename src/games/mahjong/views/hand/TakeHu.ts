import { component, Skeleton } from '#engine';
import type { Tile } from '../../model/tiles/tiles';
import { newTile } from '../tiles/CardMj';

/** Shows off a drawn joker or winning tile, and carries it to its place in the hand. */
@component('TakeHu_42092')
export class TakeHu extends Skeleton {
  present(tile: Tile, isWild: boolean, landed: () => void): void {
    this.node.active = true;
    this.setAnimation(0, 'animation1');
    this.setEventListener((_, { name }) => name === 'add_img2' && landed());
    const holder = this.layer('tile');
    holder?.destroyAllChildren();
    holder?.addChild(newTile({ pose: 'stand', tile, isWild }));
  }

  hide(): void {
    this.stop();
    this.node.active = false;
  }
}
