import { Texture } from 'pixi.js';
import { fetchArt } from '../assets/art';
import type { Picture } from '../assets/picture';
import type { Atlas } from './atlas';
import { cook } from './cook';
import { type Cutout, drawCutout, loadImage } from './cutout';
import { loadDrawing } from './sheets';

/** Art that could not be fetched is asked for again after so many ms, if it is still shown. */
const RETRY = 3000;

/** A picture's textures: its own and, once asked for, its grey copy. */
class PictureView {
  texture: Texture | null = null;
  grey: Texture | null = null;
  image: Cutout | null = null;
  loading: Promise<Cutout> | null = null;
  ready: Promise<void> | null = null;

  destroy(): void {
    this.texture?.destroy(false);
    this.grey?.destroy(false);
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

  private async draw(picture: Picture, view: PictureView): Promise<void> {
    // Nobody would free the texture of a picture that was released on its way.
    const isReleased = () => picture.view !== view;
    if (isReleased()) return;
    await this.imageOf(picture).then(
      image => {
        if (isReleased()) return;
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
  private imageOf = (picture: Picture): Promise<Cutout> => {
    const view = viewOf(picture);
    view.loading ??= this.fetch(picture);
    return view.loading;
  };

  private paint(picture: Picture, view: PictureView, grey: boolean): Texture {
    const { width, height } = picture;
    return this.atlas.draw(width, height, g => {
      drawCutout(g, view.image as Cutout, width, height);
      if (grey) drain(g, width, height, view.image as Cutout);
    });
  }

  private async fetch(picture: Picture): Promise<Cutout> {
    const { source, width, height } = picture;
    if ('later' in source) throw new Error('its art has not come');
    if ('drawn' in source) return { image: source.drawn as CanvasImageSource };
    if ('recipe' in source) return { image: await cook(source.recipe, this.atlas.density, this.imageOf) };
    if ('url' in source) return { image: await loadImage(source.url) };
    return loadDrawing({ svg: source.svg, width, height });
  }
}

function viewOf(picture: Picture): PictureView {
  picture.view ??= new PictureView();
  return picture.view as PictureView;
}

/** Takes the colour out of what was drawn and leaves its outline as it was. */
function drain(g: CanvasRenderingContext2D, width: number, height: number, image: Cutout): void {
  g.globalCompositeOperation = 'saturation';
  g.fillStyle = 'hsl(0,0%,50%)';
  g.fillRect(0, 0, width, height);
  g.globalCompositeOperation = 'destination-in';
  drawCutout(g, image, width, height);
}
