import { type Node, pointer, toScene } from '#engine';
import type { Tile } from '../../model/tiles/tiles';
import { CardMj } from '../tiles/CardMj';

/** The tiles of a row, such as "handCardPos_0", in the order of drawing. */
export const tilesIn = (scene: Node, row: string): CardMj[] =>
  scene.find(row)!.getComponentsInChildren(CardMj);

export const ownTiles = (scene: Node): CardMj[] =>
  tilesIn(scene, 'handCardPos_0').sort((a, b) => a.node.x - b.node.x);

/** Taps the first or a further copy of a tile in the player's hand. */
export function tapOwnTile(scene: Node, tile: Tile, copy = 0): void {
  const { node } = ownTiles(scene).filter(({ look }) => look.tile === tile)[copy];
  const { x, y } = toScene(node, { x: 0, y: 0 });
  pointer('start', 0, x, y);
  pointer('end', 0, x, y);
}
