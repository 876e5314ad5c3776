import { Asset } from './asset';

/** Where a picture's pixels come from. */
export type PictureSource =
  | { svg: string }
  | { url: string }
  | { recipe: Recipe }
  /** One of the above, still to be fetched. */
  | { later: () => Promise<PictureSource> }
  /** Pixels that the renderer made itself. */
  | { drawn: unknown };

/** From the upper left. Without a height, art keeps its own shape. */
export type Box = [x: number, y: number, width: number, height?: number];

/** One colour, or several that blend into each other from top to bottom. */
export type Paint = string | string[];

/** A picture put together from other art, for what has no drawing of its own. */
export interface Recipe {
  size: [width: number, height: number];
  /** Radius with which the picture's corners are cut off. */
  round?: number;
  /** From back to front. */
  layers: (RecipeArt | RecipeArea | RecipeText)[];
}

/** Another picture, which can have a recipe itself. Like an area it fills everything unless it has a box. */
export interface RecipeArt {
  /** "bundle:path". */
  art: string;
  box?: Box;
  alpha?: number;
  /** Colours what is white in the art; what is dark there stays dark. */
  tint?: Paint;
  /** In degrees, clockwise. */
  turn?: number;
  /** Mirrored from left to right. */
  flip?: boolean;
}

export interface RecipeArea {
  fill: Paint;
  box?: Box;
  /** Radius of the corners, or one for each, clockwise from the upper left. */
  round?: number | number[];
}

export interface RecipeText {
  /** Can have several lines. */
  text: string;
  /** The middle of the first line; its left end where `align` says so. */
  at: [x: number, y: number];
  size: number;
  /** 700 unless given. */
  weight?: number;
  color: Paint;
  outline?: string;
  align?: 'left';
  /** A longer line is written smaller. */
  within?: number;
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
  /** The address of the part that takes its place while it is grey. Others just lose their colours. */
  grey?: string;
}

export class Picture extends Asset {
  /** The renderer's texture, made on first use. */
  view: { destroy(): void } | null = null;

  constructor(
    id: string,
    readonly width: number,
    readonly height: number,
    public source: PictureSource,
    path = '',
    bundleName = '',
  ) {
    super('picture', id, path, bundleName);
  }

  override release(): void {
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

  override get isValid(): boolean {
    return super.isValid && this.picture.isValid;
  }
}

/** Makes a picture ready to be drawn; without a renderer there is nothing to do. */
export const pictureDecoder = { decode: async (_picture: Picture): Promise<void> => {} };
