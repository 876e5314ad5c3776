import { CanvasSource, Rectangle, Texture } from 'pixi.js';

/** A page is sent whole whenever a picture is added, so only dense screens get large ones, and not for the start. */
const SMALL_PAGE = 1024;
const LARGE_PAGE = 2048;
const DENSE = 1.5;
/** Pictures that take more than this share of a page's side get a texture of their own. */
const LARGEST = 0.35;

interface Page {
  canvas: HTMLCanvasElement;
  source: CanvasSource;
  /** Rows of pictures of about the same height, filled from the left. */
  rows: { y: number; height: number; x: number }[];
  bottom: number;
  dirty: boolean;
  living: number;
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
    const { page, x, y } = this.place(w + 2, h + 2);
    const g = page.canvas.getContext('2d') as CanvasRenderingContext2D;
    g.save();
    g.setTransform(w / width, 0, 0, h / height, x + 1, y + 1);
    g.beginPath();
    g.rect(0, 0, width, height);
    g.clip();
    paint(g);
    g.restore();
    page.dirty = true;
    page.living++;
    const d = this.density;
    const frame = new Rectangle((x + 1) / d, (y + 1) / d, w / d, h / d);
    const texture = new Texture({ source: page.source, frame });
    texture.once('destroy', () => this.forget(page));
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
    return new Texture({ source: new CanvasSource({ resource: canvas, resolution: this.density }) });
  }

  private place(w: number, h: number): { page: Page; x: number; y: number } {
    for (const page of this.pages) {
      const row = page.rows.find(
        r => r.height >= h && r.height <= h * 1.3 + 4 && r.x + w <= page.canvas.width,
      );
      if (row) {
        const x = row.x;
        row.x += w;
        return { page, x, y: row.y };
      }
      if (page.bottom + h <= page.canvas.height) {
        const y = page.bottom;
        page.rows.push({ y, height: h, x: w });
        page.bottom += h;
        return { page, x: 0, y };
      }
    }
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = this.pages.length ? this.side : SMALL_PAGE;
    const source = new CanvasSource({ resource: canvas, resolution: this.density });
    this.pages.push({ canvas, source, rows: [], bottom: 0, dirty: false, living: 0 });
    return this.place(w, h);
  }

  /** A page whose last picture has gone is wiped and filled again. */
  private forget(page: Page): void {
    if (--page.living > 0) return;
    page.rows = [];
    page.bottom = 0;
    page.canvas.getContext('2d')?.clearRect(0, 0, this.side, this.side);
  }
}
