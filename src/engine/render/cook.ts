import { pictureAt } from '../assets/art';
import type { Box, Paint, Picture, Recipe, RecipeArt, RecipeText } from '../assets/picture';
import { FONT_FAMILY } from '../text/style';

type Context = CanvasRenderingContext2D;
type ImageOf = (picture: Picture) => Promise<CanvasImageSource>;

/** Draws a recipe with so many pixels to the unit; `imageOf` loads the art that it is made of. */
export async function cook(recipe: Recipe, density: number, imageOf: ImageOf): Promise<HTMLCanvasElement> {
  const [width, height] = recipe.size;
  const g = newCanvas(width * density, height * density);
  g.scale(density, density);
  if (recipe.round) {
    g.beginPath();
    g.roundRect(0, 0, width, height, recipe.round);
    g.clip();
  }
  for (const layer of recipe.layers) {
    if ('text' in layer) write(g, layer);
    else if ('art' in layer) await stamp(g, layer, recipe.size, density, imageOf);
    else {
      const [x, y, w, h = w] = layer.box ?? [0, 0, width, height];
      g.fillStyle = brush(g, layer.fill, y, h);
      g.beginPath();
      g.roundRect(x, y, w, h, layer.round ?? 0);
      g.fill();
    }
  }
  return g.canvas;
}

/** Art with a recipe is cooked for the size in which it is needed here, so it stays sharp. */
async function stamp(
  g: Context,
  { art, box, tint, alpha = 1, turn = 0, flip }: RecipeArt,
  whole: Recipe['size'],
  density: number,
  imageOf: ImageOf,
): Promise<void> {
  const picture = await pictureAt(art);
  const [x, y, width, height = (width / picture.width) * picture.height] = box ?? ([0, 0, ...whole] as Box);
  const { source } = picture;
  const scale = Math.max(width / picture.width, height / picture.height) * density;
  const plain = 'recipe' in source ? await cook(source.recipe, scale, imageOf) : await imageOf(picture);
  g.save();
  g.globalAlpha = alpha;
  g.translate(x + width / 2, y + height / 2);
  g.rotate((turn * Math.PI) / 180);
  if (flip) g.scale(-1, 1);
  const image = tint ? tinted(plain, tint, width * density, height * density) : plain;
  g.drawImage(image, -width / 2, -height / 2, width, height);
  g.restore();
}

function tinted(image: CanvasImageSource, tint: Paint, width: number, height: number): HTMLCanvasElement {
  const g = newCanvas(width, height);
  g.drawImage(image, 0, 0, width, height);
  g.globalCompositeOperation = 'multiply';
  g.fillStyle = brush(g, tint, 0, height);
  g.fillRect(0, 0, width, height);
  g.globalCompositeOperation = 'destination-in';
  g.drawImage(image, 0, 0, width, height);
  return g.canvas;
}

function write(g: Context, t: RecipeText): void {
  g.font = `${t.weight ?? 700} ${t.size}px ${FONT_FAMILY}`;
  g.textAlign = t.align ?? 'center';
  g.lineJoin = 'round';
  t.text.split('\n').forEach((line, i) => {
    const scale = Math.min(1, (t.within ?? Infinity) / g.measureText(line).width);
    g.save();
    g.translate(t.at[0], t.at[1] + i * t.size * 1.6);
    g.scale(scale, scale);
    const y = t.size * 0.36;
    if (t.outline) {
      g.strokeStyle = t.outline;
      g.lineWidth = t.size / 5;
      g.strokeText(line, 0, y);
    }
    g.fillStyle = brush(g, t.color, -t.size / 2, t.size);
    g.fillText(line, 0, y);
    g.restore();
  });
}

/** What fills an area that is so high and begins at `top`. */
function brush(g: Context, paint: Paint, top: number, height: number): string | CanvasGradient {
  if (typeof paint === 'string') return paint;
  const blend = g.createLinearGradient(0, top, 0, top + height);
  paint.forEach((color, i) => {
    blend.addColorStop(i / (paint.length - 1), color);
  });
  return blend;
}

function newCanvas(width: number, height: number): Context {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil(width));
  canvas.height = Math.max(1, Math.ceil(height));
  return canvas.getContext('2d') as Context;
}
