import { Texture } from 'pixi.js';
import { frameAt } from '../assets/frameAt';
import type { Picture, Recipe, RecipeText } from '../assets/picture';
import { FONT_FAMILY } from '../text/style';
import type { Atlas } from './atlas';

/** A picture's textures: its own and, once asked for, its grey copy. */
class PictureView {
  texture: Texture | null = null;
  grey: Texture | null = null;
  image: CanvasImageSource | null = null;
  loading: Promise<void> | null = null;

  destroy(): void {
    for (const t of [this.texture, this.grey]) {
      t?.emit('destroy', t);
      t?.destroy(false);
    }
  }
}

/** Turns pictures into textures: vector art is drawn once, at the screen's own density. */
export class Pictures {
  constructor(private atlas: Atlas) {}

  /** The texture when the picture is ready; otherwise nothing, and `ready` is called when it is. */
  texture(picture: Picture, grey: boolean, ready: () => void): Texture | null {
    const view = viewOf(picture);
    if (!view.texture) {
      this.decode(picture).then(ready);
      return null;
    }
    if (grey) view.grey ??= this.paint(picture, view, true);
    return grey ? view.grey : view.texture;
  }

  decode(picture: Picture): Promise<void> {
    const view = viewOf(picture);
    view.loading ??= this.fetch(picture).then(
      image => {
        view.image = image;
        view.texture = this.paint(picture, view, false);
      },
      (error: unknown) => {
        console.error(`the picture "${picture.id}" can't be shown`, error);
        view.texture = Texture.EMPTY;
      },
    );
    return view.loading;
  }

  private paint(picture: Picture, view: PictureView, grey: boolean): Texture {
    const { width, height } = picture;
    return this.atlas.draw(width, height, g => {
      g.drawImage(view.image as CanvasImageSource, 0, 0, width, height);
      if (grey) drain(g, width, height, view.image as CanvasImageSource);
    });
  }

  private async fetch(picture: Picture): Promise<CanvasImageSource> {
    const { source } = picture;
    if ('drawn' in source) return source.drawn as CanvasImageSource;
    if ('recipe' in source) return this.cook(source.recipe);
    if ('url' in source) return loadImage(source.url);
    const url = URL.createObjectURL(new Blob([source.svg], { type: 'image/svg+xml' }));
    try {
      return await loadImage(url);
    } finally {
      URL.revokeObjectURL(url);
    }
  }

  private async cook({ size: [width, height], layers }: Recipe): Promise<CanvasImageSource> {
    const { density } = this.atlas;
    const canvas = document.createElement('canvas');
    canvas.width = Math.ceil(width * density);
    canvas.height = Math.ceil(height * density);
    const g = canvas.getContext('2d') as CanvasRenderingContext2D;
    g.scale(density, density);
    for (const layer of layers) {
      if ('text' in layer) {
        write(g, layer);
        continue;
      }
      const picture = frameAt(layer.art)?.picture;
      if (!picture) continue;
      await this.decode(picture);
      const [x, y, w, h] = layer.box ?? [0, 0, width, height];
      g.globalAlpha = layer.alpha ?? 1;
      const { image } = viewOf(picture);
      if (image) g.drawImage(image, x, y, w, h);
      g.globalAlpha = 1;
    }
    return canvas;
  }
}

function viewOf(picture: Picture): PictureView {
  picture.view ??= new PictureView();
  return picture.view as PictureView;
}

function loadImage(url: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.crossOrigin = 'anonymous';
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error(`no image at ${url.split('?')[0]}`));
    image.src = url;
  });
}

/** Takes the colour out of what was drawn and leaves its outline as it was. */
function drain(g: CanvasRenderingContext2D, width: number, height: number, image: CanvasImageSource): void {
  g.globalCompositeOperation = 'saturation';
  g.fillStyle = 'hsl(0,0%,50%)';
  g.fillRect(0, 0, width, height);
  g.globalCompositeOperation = 'destination-in';
  g.drawImage(image, 0, 0, width, height);
}

function write(g: CanvasRenderingContext2D, t: RecipeText): void {
  g.font = `700 ${t.size}px ${FONT_FAMILY}`;
  g.textAlign = 'center';
  g.lineJoin = 'round';
  const y = t.at[1] + t.size * 0.36;
  if (t.outline) {
    g.strokeStyle = t.outline;
    g.lineWidth = t.size / 5;
    g.strokeText(t.text, t.at[0], y);
  }
  g.fillStyle = t.color;
  g.fillText(t.text, t.at[0], y);
}
