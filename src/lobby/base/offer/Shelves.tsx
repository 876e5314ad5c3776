import { Component, component, fields, Node, type NodeProps, type Prefab, ScrollView, tween } from '#engine';
import { Grid, ScrollBox } from '#kit';

/** Seconds from one sparkle to the next. */
const SPARKLE_PAUSE = 1.5;

/** Goods in rows that can be scrolled. */
@component('StoreShelves')
export class StoreShelves extends fields(Component, { grid: Node }) {
  private shown = '';
  private sparkles = 0;

  override onEnable(): void {
    this.schedule(this.sparkle, SPARKLE_PAUSE);
  }

  /** Draws each record in a cell of this size. What looks as before stays as it is. */
  show<Face>(faces: readonly Face[], cell: [number, number], draw: (face: Face) => Prefab): void {
    const look = JSON.stringify(faces);
    if (look === this.shown) return;
    this.shown = look;
    this.grid.destroyAllChildren();
    for (const [i, face] of faces.entries()) {
      const place = (<node size={cell}>{draw(face)}</node>).build();
      this.grid.addChild(place);
      tween(Object.assign(place.children[0], { y: -16, opacity: 0 }))
        .delay(0.03 * i)
        .to(0.18, { y: 0, opacity: 255 }, 'cubicOut')
        .start();
    }
    this.node.getComponentInChildren(ScrollView)?.scrollToTop();
  }

  private sparkle(): void {
    const { children } = this.grid;
    const sparkle = children[this.sparkles++ % children.length]?.find('sparkle');
    if (!sparkle) return;
    tween(sparkle)
      .set({ angle: 0 })
      .to(0.3, { scale: 1, angle: 45 })
      .to(0.3, { scale: 0, angle: 90 })
      .start();
  }
}

/** Bound as `shelves`. */
export const Shelves = ({ columns, size, ...props }: NodeProps & { columns: number }) => (
  <node name="shelves" component={StoreShelves} {...props}>
    <ScrollBox size={size}>
      <Grid name="grid" columns={columns} size={size} />
    </ScrollBox>
  </node>
);
