import { type Node, stopTweens, type Tween } from '#engine';
import { UserData } from '#session/userData';
import { CardMj, newTile } from './CardMj';
import type { Place, Spot } from './spots';

/** How a tile gets to its place: from where its node is now, or from where the way puts it. */
export type Way = (node: Node, to: Place) => Tween<Node>;

/** Chooses the way of a tile that has a new spot. `from` is its last one, unless it is new to the row. */
export type Ways = (to: Spot, from: Spot | undefined) => Way | undefined;

export function putAt(node: Node, { x, y, scale }: Place): void {
  node.setPosition(x, y);
  node.scale = scale;
}

function settle(node: Node, spot: Spot): void {
  stopTweens(node);
  putAt(node, spot);
  node.angle = 0;
  node.opacity = 255;
}

const isAt = (a: Place, b: Place): boolean => a.x === b.x && a.y === b.y && a.scale === b.scale;

/**
 * Keeps a node for each spot of a list. A way only decides how a tile gets there: however it is cut short, the row
 * ends up as the last list said.
 */
export class TileRow {
  private tiles = new Map<number, { node: Node; spot: Spot }>();

  constructor(private readonly parent: Node) {}

  /** Back to front. */
  get spots(): Spot[] {
    return [...this.tiles.values()].map(({ spot }) => spot);
  }

  nodeOf(id: number): Node | undefined {
    return this.tiles.get(id)?.node;
  }

  /** Gives the spots of the tiles that have left the row. */
  lay(spots: readonly Spot[], ways?: Ways): Spot[] {
    const before = this.tiles;
    this.tiles = new Map();
    for (const spot of spots) {
      const known = before.get(spot.id);
      before.delete(spot.id);
      const node = known?.node ?? newTile(spot.look);
      node.getComponent(CardMj)!.show(spot.look);
      this.tiles.set(spot.id, { node, spot });
      if (!known) settle(node, spot);
      if (!known || !isAt(known.spot, spot)) this.send(node, spot, ways?.(spot, known?.spot));
    }
    for (const { node } of before.values()) {
      node.destroy();
      node.removeFromParent();
    }
    for (const [index, { node }] of [...this.tiles.values()].entries()) this.parent.insertChild(node, index);
    return [...before.values()].map(({ spot }) => spot);
  }

  /** Ends every way at once. */
  settle(): void {
    for (const { node, spot } of this.tiles.values()) settle(node, spot);
  }

  private send(node: Node, spot: Spot, way?: Way): void {
    // A hidden page has no frames.
    if (!way || UserData.isBackground) return settle(node, spot);
    stopTweens(node);
    node.opacity = 255;
    way(node, spot)
      .call(() => settle(node, spot))
      .start();
  }
}
