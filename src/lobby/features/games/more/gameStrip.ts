import { Component, fields, instantiate, Node } from '#engine';
import { StripEntry } from './stripEntry';

/** A row of games beside the grid, which is seen only while there are any. */
export abstract class GameStrip extends fields(Component, {
  /** What the entries are copied from. */
  gameBaseItem: Node,
  layout: Node,
}) {
  override onLoad(): void {
    this.node.active = false;
  }

  override hears() {
    return { initData: this.initData.bind(this) };
  }

  initData(gameIds: (number | string)[]): void {
    this.layout.destroyAllChildren();
    for (const gameId of gameIds) {
      const entry = instantiate(this.gameBaseItem);
      entry.active = true;
      this.layout.addChild(entry);
      entry.getComponent(StripEntry)!.initData(Number(gameId));
    }
    this.node.active = gameIds.length > 0;
  }
}
