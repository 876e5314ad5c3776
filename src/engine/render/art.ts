import { Container, Graphics, NineSliceSprite, Sprite as PixiSprite, Rectangle, Texture } from 'pixi.js';
import { frameAt } from '../assets/frameAt';
import type { Frame, Slice } from '../assets/picture';
import type { Node } from '../node';
import type { Drawable } from '../widgets/drawable';
import type { TextView } from '../widgets/label';
import type { Sprite } from '../widgets/sprite';
import type { Pictures } from './pictures';
import type { Texts } from './texts';

/** A rectangle in the node's own space, y down as the renderer has it. */
interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** What one drawable looks like to the renderer. */
export interface Art {
  readonly object: Container;
  /** The scale in which the object covers its box, before that of the node itself. */
  readonly scaleX: number;
  readonly scaleY: number;
  /** Brings the look up to date; `again` is called when something that is still loading has arrived. */
  refresh(again: () => void): void;
  /** Puts the object over its box. */
  fit(): void;
  destroy(): void;
}

export function makeArt(drawable: Drawable, pictures: Pictures, texts: Texts): Art {
  if (drawable.look === 'text') return new TextArt(drawable as TextView, texts);
  const sprite = drawable as Sprite;
  if (sprite.fill === 'radial') return new RadialArt(sprite, pictures);
  return isStretched(sprite) ? new SlicedArt(sprite, pictures) : new PictureArt(sprite, pictures);
}

/** True when the drawable has changed so much that it needs another kind of art. */
export function needsOther(art: Art, drawable: Drawable): boolean {
  if (drawable.look === 'text') return !(art instanceof TextArt) || art.text !== (drawable as Drawable);
  const sprite = drawable as Sprite;
  if (art instanceof TextArt || (art as PictureArt).sprite !== sprite) return true;
  return (
    art instanceof RadialArt !== (sprite.fill === 'radial') ||
    (sprite.fill !== 'radial' && art instanceof SlicedArt !== isStretched(sprite))
  );
}

/** False while a picture is still loading, or could not be had. */
export const isPainted = (art: Art): boolean =>
  art instanceof PictureArt && art.object.texture !== Texture.EMPTY;

const isStretched = (sprite: Sprite): boolean => !!sprite.frame?.slice?.left;

function textureOf({ frame, grey }: Sprite, pictures: Pictures, ready: () => void): Texture | null {
  const twin = grey && frame?.slice?.grey ? frameAt(frame.slice.grey) : null;
  return frame && pictures.texture((twin ?? frame).picture, grey && !twin, ready);
}

const boxOf = ({ width, height, anchorX, anchorY }: Node): Box => ({
  left: -anchorX * width,
  top: -(1 - anchorY) * height,
  width,
  height,
});

function cover(art: PictureArt | TextArt, box: Box): void {
  const { width, height } = art.object.texture;
  art.object.anchor.set(-box.left / (box.width || 1), -box.top / (box.height || 1));
  art.scaleX = box.width / (width || 1);
  art.scaleY = box.height / (height || 1);
}

class PictureArt implements Art {
  readonly object = new PixiSprite();
  scaleX = 1;
  scaleY = 1;
  private part: Texture | null = null;

  constructor(
    readonly sprite: Sprite,
    private pictures: Pictures,
  ) {}

  refresh(again: () => void): void {
    const { frame, isPlain, color, fill, amount } = this.sprite;
    const bare = isPlain ? Texture.WHITE : Texture.EMPTY;
    // The old picture stays until the new one has loaded.
    const texture = frame ? textureOf(this.sprite, this.pictures, again) : bare;
    if (texture) this.object.texture = fill === 'horizontal' ? this.leftPart(texture, amount) : texture;
    this.object.tint = color;
  }

  fit(): void {
    const { node, frame, fill, amount } = this.sprite;
    const box = grown(boxOf(node), frame, frame?.slice?.bleed ?? 0);
    if (fill === 'horizontal') box.width *= amount;
    cover(this, box);
  }

  private leftPart(texture: Texture, amount: number): Texture {
    const { x, y, width, height } = texture.frame;
    this.part?.destroy(false);
    this.part = new Texture({ source: texture.source, frame: new Rectangle(x, y, width * amount, height) });
    return this.part;
  }

  destroy(): void {
    this.part?.destroy(false);
    this.object.destroy();
  }
}

/** Adds the shadow that the picture carries around its body. */
function grown(box: Box, frame: Frame | null, bleed: number): Box {
  if (!frame || !bleed) return box;
  const x = (box.width / frame.width) * bleed;
  const y = (box.height / frame.height) * bleed;
  return { left: box.left - x, top: box.top - y, width: box.width + 2 * x, height: box.height + 2 * y };
}

class SlicedArt implements Art {
  readonly object = new NineSliceSprite(Texture.EMPTY);
  scaleX = 1;
  scaleY = 1;

  constructor(
    readonly sprite: Sprite,
    private pictures: Pictures,
  ) {}

  refresh(again: () => void): void {
    const { frame, color } = this.sprite;
    const texture = frame && textureOf(this.sprite, this.pictures, again);
    if (texture) {
      const slice = frame.slice as Slice;
      this.object.texture = texture;
      this.object.leftWidth = slice.left;
      this.object.rightWidth = slice.right;
      this.object.topHeight = slice.top ?? 0;
      this.object.bottomHeight = slice.bottom ?? 0;
    }
    this.object.tint = color;
  }

  /** A part without an upper inset is scaled to its height first, then only its middle grows. */
  fit(): void {
    const { node, frame } = this.sprite;
    const slice = frame?.slice;
    if (!frame || !slice) return;
    const bleed = slice.bleed ?? 0;
    const k = slice.top ? 1 : node.height / frame.height || 1;
    const box = boxOf(node);
    const width = Math.max(box.width / k + 2 * bleed, slice.left + slice.right);
    const height = Math.max(box.height / k + 2 * bleed, 1);
    this.object.width = width;
    this.object.height = height;
    this.object.anchor.set((bleed - box.left / k) / width, (bleed - box.top / k) / height);
    this.scaleX = this.scaleY = k;
  }

  destroy(): void {
    this.object.destroy();
  }
}

/** A picture of which a pie is shown, clockwise from the top. */
class RadialArt implements Art {
  readonly object = new Container();
  readonly scaleX = 1;
  readonly scaleY = 1;
  readonly sprite: Sprite;
  private inner: PictureArt;
  private pie = new Graphics();

  constructor(sprite: Sprite, pictures: Pictures) {
    this.sprite = sprite;
    this.inner = new PictureArt(sprite, pictures);
    this.inner.object.mask = this.pie;
    this.object.addChild(this.inner.object, this.pie);
  }

  refresh(again: () => void): void {
    this.inner.refresh(again);
  }

  fit(): void {
    this.inner.fit();
    this.inner.object.scale.set(this.inner.scaleX, this.inner.scaleY);
    const { left, top, width, height } = boxOf(this.sprite.node);
    const radius = Math.hypot(width, height) / 2;
    const x = left + width / 2;
    const y = top + height / 2;
    const end = -Math.PI / 2 + this.sprite.amount * Math.PI * 2;
    this.pie.clear();
    if (this.sprite.amount > 0)
      this.pie
        .moveTo(x, y)
        .arc(x, y, radius, -Math.PI / 2, end)
        .closePath()
        .fill('#fff');
  }

  destroy(): void {
    this.inner.destroy();
    // Destroyed as a child, it would keep its geometry on the graphics card.
    this.pie.destroy();
    this.object.destroy();
  }
}

class TextArt implements Art {
  readonly object = new PixiSprite();
  scaleX = 1;
  scaleY = 1;
  private key = '';
  private pad = 0;

  constructor(
    readonly text: TextView,
    private texts: Texts,
  ) {}

  refresh(): void {
    const { block, align } = this.text;
    const taken = this.texts.take(block, align);
    if (this.key) this.texts.give(this.key);
    this.key = taken.key;
    this.pad = taken.entry.pad;
    this.object.texture = taken.entry.texture;
  }

  /** The block stands in the middle of the node's height, at the side that the text is aligned to. */
  fit(): void {
    const { block, align, node } = this.text;
    const box = boxOf(node);
    const free = box.width - block.width;
    const left = box.left + (align === 'left' ? 0 : align === 'right' ? free : free / 2) - this.pad;
    const top = box.top + (box.height - block.height) / 2 - this.pad;
    const { width, height } = this.object.texture;
    cover(this, { left, top, width, height });
  }

  destroy(): void {
    if (this.key) this.texts.give(this.key);
    this.object.destroy();
  }
}
