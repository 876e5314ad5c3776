import { CanvasSource, Rectangle, Texture } from 'pixi.js';
import { type Place, Shelves } from './shelves';

/** A page is sent whole whenever a picture is added, so only dense screens get large ones, and not for the start. */
const SMALL_PAGE = 1024;
const LARGE_PAGE = 2048;
const DENSE = 1.5;
/** Pictures that take more than this share of a page's side get a texture of their own. */
const LARGEST = 0.35;

interface Page {
  canvas: HTMLCanvasElement;
  source: CanvasSource;
  shelves: Shelves;
  dirty: boolean;
}

/**
 * Draws small pictures side by side on a few large textures, so that a whole table goes to the screen in a handful
 * of draw calls. `density` is the number of device pixels per design unit.
 */
export class Atlas {
  private pages: Page[] = [];
  private side: number;

  constructor(readonly density: number) {
    this.side = density < DENSE ? SMALL_PAGE : LARGE_PAGE;
  }

  /** Gives a texture of the size, drawn by `paint` in design units. */
  draw(width: number, height: number, paint: (g: CanvasRenderingContext2D) => void): Texture {
    const w = Math.ceil(width * this.density);
    const h = Math.ceil(height * this.density);
    if (Math.max(w, h) > this.side * LARGEST) return this.single(w, h, width, height, paint);
    const { page, place } = this.place(w + 2, h + 2);
    const { x, y } = place;
    const g = page.canvas.getContext('2d') as CanvasRenderingContext2D;
    g.clearRect(x, y, place.width, place.height);
    g.save();
    g.setTransform(w / width, 0, 0, h / height, x + 1, y + 1);
    g.beginPath();
    g.rect(0, 0, width, height);
    g.clip();
    paint(g);
    g.restore();
    page.dirty = true;
    const d = this.density;
    const frame = new Rectangle((x + 1) / d, (y + 1) / d, w / d, h / d);
    const texture = new Texture({ source: page.source, frame });
    texture.once('destroy', () => page.shelves.give(place));
    return texture;
  }

  /** Sends the pages that were drawn on to the graphics card, once a frame at the most. */
  upload(): void {
    for (const page of this.pages) {
      if (page.dirty) page.source.update();
      page.dirty = false;
    }
  }

  private single(
    w: number,
    h: number,
    width: number,
    height: number,
    paint: (g: CanvasRenderingContext2D) => void,
  ): Texture {
    const canvas = document.createElement('canvas');
    canvas.width = w;
    canvas.height = h;
    const g = canvas.getContext('2d') as CanvasRenderingContext2D;
    g.scale(w / width, h / height);
    paint(g);
    const source = new CanvasSource({ resource: canvas, resolution: this.density });
    return new Texture({ source }).once('destroy', () => source.unload());
  }

  private place(w: number, h: number): { page: Page; place: Place } {
    for (const page of this.pages) {
      const place = page.shelves.take(w, h);
      if (place) return { page, place };
    }
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = this.pages.length ? this.side : SMALL_PAGE;
    const source = new CanvasSource({ resource: canvas, resolution: this.density });
    this.pages.push({ canvas, source, shelves: new Shelves(canvas.width), dirty: false });
    return this.place(w, h);
  }
}
