import { Asset } from './asset';

/** Where a picture's pixels come from. */
export type PictureSource =
  | { svg: string }
  | { url: string }
  | { recipe: Recipe }
  /** Pixels that the renderer made itself. */
  | { drawn: unknown };

/** A picture put together from other art, for what has no drawing of its own. Boxes are x, y, width, height from the upper left. */
export interface Recipe {
  size: [number, number];
  layers: ({ art: string; box?: [number, number, number, number]; alpha?: number } | RecipeText)[];
}

export interface RecipeText {
  text: string;
  at: [number, number];
  size: number;
  color: string;
  outline?: string;
}

/** How a part stretches: its shadow lies outside the body, and only the middle between the insets grows. */
export interface Slice {
  /** Insets of the fixed edges, in pixels of the file. Without `top` the part is scaled to its height first. */
  left: number;
  right: number;
  top?: number;
  bottom?: number;
  /** Width of the shadow around the body. */
  bleed?: number;
}

export class Picture extends Asset {
  /** The renderer's texture, made on first use. */
  view: { destroy(): void } | null = null;

  constructor(
    id: string,
    readonly width: number,
    readonly height: number,
    readonly source: PictureSource,
    path = '',
    bundleName = '',
  ) {
    super('picture', id, path, bundleName);
  }

  release(): void {
    super.release();
    this.view?.destroy();
    this.view = null;
  }
}

/** What a sprite shows: a picture with the way it stretches. */
export class Frame extends Asset {
  constructor(
    readonly picture: Picture,
    readonly slice: Slice | null = null,
    path = picture.path ? `${picture.path}/spriteFrame` : '',
  ) {
    super('frame', `${picture.id}@frame`, path, picture.bundleName);
  }

  /** Size of the body, without the shadow. */
  get width(): number {
    return this.picture.width - 2 * (this.slice?.bleed ?? 0);
  }

  get height(): number {
    return this.picture.height - 2 * (this.slice?.bleed ?? 0);
  }

  /** A frame of its own on the same picture. */
  clone(): Frame {
    return new Frame(this.picture, this.slice, this.path);
  }

  get isValid(): boolean {
    return super.isValid && this.picture.isValid;
  }
}

/** Makes a picture ready to be drawn; without a renderer there is nothing to do. */
export const pictureDecoder = { decode: async (_picture: Picture): Promise<void> => {} };
