import { Container, Graphics } from 'pixi.js';
import { Changed } from '../changes';
import type { Node } from '../node';
import { Drawable } from '../widgets/drawable';
import { Mask } from '../widgets/mask';
import { type Art, isPainted, makeArt, needsOther } from './art';
import type { Pictures } from './pictures';
import type { Texts } from './texts';

export interface Painting {
  pictures: Pictures;
  texts: Texts;
}

const RADIANS = Math.PI / 180;

/**
 * The renderer's side of one node. A node that shows something and has nothing below it is one single object, which
 * is what most of a table consists of; any other is a container with its art as the first child.
 */
export class NodeView {
  object: Container;
  private art: Art | null = null;
  private kids: NodeView[] = [];
  private parent: NodeView | null = null;
  private stencil: Graphics | null = null;
  private isCovered = false;

  constructor(
    readonly node: Node,
    private painting: Painting,
  ) {
    node.view = this;
    node.changes = 0;
    this.object = new Container();
    this.refreshArt();
    this.arrange();
    this.show();
  }

  /** Follows what changed on the node. */
  apply(changes: number): void {
    if (changes & Changed.look) this.refreshArt();
    if (changes & Changed.children) this.arrange();
    else if (changes & (Changed.look | Changed.place)) this.place();
    if (changes & (Changed.opacity | Changed.shown)) this.show();
  }

  /** Brings the children's objects into the order of the nodes; hidden ones get no object before they are shown. */
  arrange(): void {
    const { node, kids: old } = this;
    this.kids = [];
    for (const child of node.children) {
      const known = child.view as NodeView | null;
      if (known || child.active) this.kids.push(known ?? new NodeView(child, this.painting));
    }
    for (const kid of old) if (kid.parent === this && kid.node.parent !== node) kid.leave();
    this.reshape();
    const objects = this.kids.map(k => k.object);
    const first = this.object.children.length - old.length;
    const inPlace =
      objects.length === old.length && objects.every((o, i) => this.object.children[first + i] === o);
    for (const kid of this.kids) kid.parent = this;
    if (!inPlace) this.fill();
    this.place();
  }

  private fill(): void {
    if (this.art && this.object === this.art.object) return;
    this.object.removeChildren();
    if (this.art) this.object.addChild(this.art.object);
    if (this.stencil) this.object.addChild(this.stencil);
    for (const kid of this.kids) this.object.addChild(kid.object);
  }

  /** Chooses between the single object and the container, and takes the old one's place above. */
  private reshape(): void {
    const single = this.art && !this.kids.length && !this.stencil;
    const isSingle = this.art?.object === this.object;
    if (!!single === isSingle) return;
    const old = this.object;
    const above = old.parent;
    const index = above?.getChildIndex(old) ?? 0;
    old.removeFromParent();
    this.object = single ? (this.art as Art).object : new Container();
    if (isSingle) this.settleArt();
    else {
      old.removeChildren();
      old.destroy();
    }
    this.fill();
    above?.addChildAt(this.object, index);
    this.show();
  }

  private refreshArt(): void {
    const { node } = this;
    const drawable = node.components.find(c => c instanceof Drawable && c.enabled && c.isValid) as
      | Drawable
      | undefined;
    if (this.art && (!drawable || needsOther(this.art, drawable))) this.dropArt();
    if (drawable) {
      const isNew = !this.art;
      this.art ??= makeArt(drawable, this.painting.pictures, this.painting.texts);
      this.art.refresh(() => node.touch(Changed.look));
      this.art.fit();
      if (isNew) {
        this.reshape();
        this.fill();
      }
      if (this.art.object !== this.object) this.settleArt();
    }
    this.refreshStencil();
  }

  /** Art that does not stand for the whole node is a plain child of it. */
  private settleArt(): void {
    const { object, scaleX, scaleY } = this.art as Art;
    object.position.set(0, 0);
    object.rotation = 0;
    object.scale.set(scaleX, scaleY);
    object.alpha = 1;
    object.visible = true;
  }

  private dropArt(): void {
    const old = this.art as Art;
    this.art = null;
    if (old.object === this.object) {
      const above = old.object.parent;
      const index = above?.getChildIndex(old.object) ?? 0;
      old.object.removeFromParent();
      this.object = new Container();
      above?.addChildAt(this.object, index);
      this.show();
    }
    old.destroy();
  }

  private refreshStencil(): void {
    const mask = this.node.components.find(c => c instanceof Mask && c.enabled && c.isValid) as
      | Mask
      | undefined;
    if (!mask) {
      if (!this.stencil) return;
      this.object.mask = null;
      this.stencil.destroy();
      this.stencil = null;
      this.reshape();
      return;
    }
    if (!this.stencil) {
      this.stencil = new Graphics();
      this.reshape();
      this.fill();
      this.object.mask = this.stencil;
    }
    const { width, height, anchorX, anchorY } = this.node;
    const x = -anchorX * width;
    const y = -(1 - anchorY) * height;
    this.stencil.clear();
    if (mask.shape === 'rect') this.stencil.rect(x, y, width, height);
    else this.stencil.ellipse(x + width / 2, y + height / 2, width / 2, height / 2);
    this.stencil.fill('#fff');
  }

  private place(): void {
    const { node, object, art } = this;
    object.position.set(node.x, -node.y);
    object.rotation = -node.angle * RADIANS;
    if (art?.object === object) object.scale.set(node.scaleX * art.scaleX, node.scaleY * art.scaleY);
    else object.scale.set(node.scaleX, node.scaleY);
  }

  show(): void {
    const { active, opacity } = this.node;
    this.object.visible = active && opacity > 0 && !this.isCovered;
    this.object.alpha = opacity / 255;
  }

  /** What is covered is kept up to date, but not drawn. */
  cover(isCovered: boolean): void {
    if (isCovered === this.isCovered || this.node.view !== this) return;
    this.isCovered = isCovered;
    this.show();
  }

  get hasPicture(): boolean {
    return !!this.art && isPainted(this.art);
  }

  /** The node left the tree; should it come back, it is built anew. */
  leave(): void {
    for (const kid of this.kids) kid.leave();
    this.node.view = null;
    this.art?.destroy();
    this.stencil?.destroy();
    if (!this.object.destroyed) this.object.destroy();
  }
}
