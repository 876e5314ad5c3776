import { Texture } from 'pixi.js';
import { fetchArt } from '../assets/art';
import type { Picture } from '../assets/picture';
import type { Atlas } from './atlas';
import { cook } from './cook';

/** Art that could not be fetched is asked for again after so many ms, if it is still shown. */
const RETRY = 3000;

/** A picture's textures: its own and, once asked for, its grey copy. */
class PictureView {
  texture: Texture | null = null;
  grey: Texture | null = null;
  image: CanvasImageSource | null = null;
  loading: Promise<CanvasImageSource> | null = null;
  ready: Promise<void> | null = null;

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
    view.ready ??= fetchArt(picture).then(
      () => this.draw(picture, view),
      async () => {
        await new Promise(done => setTimeout(done, RETRY));
        view.ready = null;
      },
    );
    return view.ready;
  }

  private draw(picture: Picture, view: PictureView): Promise<void> {
    return this.imageOf(picture).then(
      image => {
        view.image = image;
        view.texture = this.paint(picture, view, false);
      },
      (error: unknown) => {
        console.error(`the picture "${picture.id}" can't be shown`, error);
        view.texture = Texture.EMPTY;
      },
    );
  }

  /** Loads a picture once; as a part of others it needs no texture. */
  private imageOf = (picture: Picture): Promise<CanvasImageSource> => {
    const view = viewOf(picture);
    view.loading ??= this.fetch(picture);
    return view.loading;
  };

  private paint(picture: Picture, view: PictureView, grey: boolean): Texture {
    const { width, height } = picture;
    return this.atlas.draw(width, height, g => {
      g.drawImage(view.image as CanvasImageSource, 0, 0, width, height);
      if (grey) drain(g, width, height, view.image as CanvasImageSource);
    });
  }

  private async fetch(picture: Picture): Promise<CanvasImageSource> {
    const { source } = picture;
    if ('later' in source) throw new Error('its art has not come');
    if ('drawn' in source) return source.drawn as CanvasImageSource;
    if ('recipe' in source) return cook(source.recipe, this.atlas.density, this.imageOf);
    if ('url' in source) return loadImage(source.url);
    const url = URL.createObjectURL(new Blob([source.svg], { type: 'image/svg+xml' }));
    try {
      return await loadImage(url);
    } finally {
      URL.revokeObjectURL(url);
    }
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
