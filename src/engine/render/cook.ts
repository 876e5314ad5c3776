/*
 * Flattens a stack of layers into a single canvas. `cook` first turns each layer into a stroke,
 * waiting for art to load, and only then opens the canvas and runs the strokes one after another,
 * so a later layer covers an earlier one. The context is scaled by the density beforehand, so
 * strokes work in the recipe's units. Art made of a recipe leads back into `cook`, with a density
 * of its own.
 */
import { pictureAt } from '../assets/art';
import type { Box, Paint, Picture, Recipe, RecipeArea, RecipeArt, RecipeText } from '../assets/picture';
import { FONT_FAMILY } from '../text/style';
import { type Cutout, drawCutout } from './cutout';

type Context = CanvasRenderingContext2D;
type ImageOf = (picture: Picture) => Promise<Cutout>;
/** Draws one layer. */
type Stroke = (g: Context) => void;

/** Draws a recipe with so many pixels to the unit; `imageOf` loads the art that it is made of. */
export async function cook(recipe: Recipe, density: number, imageOf: ImageOf): Promise<HTMLCanvasElement> {
  const strokeOf = (layer: Recipe['layers'][number]): Stroke | Promise<Stroke> => {
    if ('art' in layer) return stampOf(layer, recipe.size, density, imageOf);
    return g => ('text' in layer ? write(g, layer) : fill(g, layer, recipe.size));
  };
  // The result keeps the order of the layers, whichever art arrives first; one layer that fails
  // rejects the whole.
  const strokes = await Promise.all(recipe.layers.map(strokeOf));
  const [width, height] = recipe.size;
  const g = newCanvas(width * density, height * density);
  g.scale(density, density);
  // Never undone, so the rounded corners cut every layer.
  if (recipe.round) {
    g.beginPath();
    g.roundRect(0, 0, width, height, recipe.round);
    g.clip();
  }
  for (const stroke of strokes) stroke(g);
  return g.canvas;
}

/** Loads the art of a layer. Art with a recipe is cooked for the size in which it is needed here, so it stays sharp. */
async function stampOf(
  { art, box, tint, alpha = 1, turn = 0, flip }: RecipeArt,
  whole: Recipe['size'],
  density: number,
  imageOf: ImageOf,
): Promise<Stroke> {
  const picture = await pictureAt(art);
  // Without a height the art keeps its proportions: 200 by 100 in a box 50 wide becomes 25 high.
  const [x, y, width, height = (width / picture.width) * picture.height] = box ?? ([0, 0, ...whole] as Box);
  const { source } = picture;
  // The larger ratio counts, so neither side is blown up: 100 by 100 shown at 50 by 80 with
  // density 2 is cooked at 1.6.
  const scale = Math.max(width / picture.width, height / picture.height) * density;
  const plain =
    'recipe' in source ? { image: await cook(source.recipe, scale, imageOf) } : await imageOf(picture);
  const cutout = tint ? tinted(plain, tint, width * density, height * density) : plain;
  return g => {
    g.save();
    g.globalAlpha = alpha;
    // The origin sits in the middle of the box while turning and flipping, then goes back to its
    // corner.
    g.translate(x + width / 2, y + height / 2);
    g.rotate((turn * Math.PI) / 180);
    if (flip) g.scale(-1, 1);
    g.translate(-width / 2, -height / 2);
    drawCutout(g, cutout, width, height);
    g.restore();
  };
}

/**
 * Needs a canvas of its own, as both blend modes would alter the layers below. Multiplying also
 * colours the empty pixels, so drawing the art again as `destination-in` trims them off.
 */
function tinted(cutout: Cutout, tint: Paint, width: number, height: number): Cutout {
  const g = newCanvas(width, height);
  drawCutout(g, cutout, width, height);
  g.globalCompositeOperation = 'multiply';
  g.fillStyle = brush(g, tint, 0, height);
  g.fillRect(0, 0, width, height);
  g.globalCompositeOperation = 'destination-in';
  drawCutout(g, cutout, width, height);
  return { image: g.canvas };
}

function fill(g: Context, area: RecipeArea, whole: Recipe['size']): void {
  const [x, y, w, h = w] = area.box ?? [0, 0, ...whole];
  g.fillStyle = brush(g, area.fill, y, h);
  g.beginPath();
  g.roundRect(x, y, w, h, area.round ?? 0);
  g.fill();
}

function write(g: Context, t: RecipeText): void {
  g.font = `${t.weight ?? 700} ${t.size}px ${FONT_FAMILY}`;
  g.textAlign = t.align ?? 'center';
  g.lineJoin = 'round';
  t.text.split('\n').forEach((line, i) => {
    // Each line shrinks by itself and never grows: 120 wide within 90 gives 0.75.
    const scale = Math.min(1, (t.within ?? Infinity) / g.measureText(line).width);
    g.save();
    g.translate(t.at[0], t.at[1] + i * t.size * 1.6);
    g.scale(scale, scale);
    const y = t.size * 0.36;
    // The outline comes first, so the letters cover its inner half.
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
  // A canvas with a side of 0 can't be drawn onto another.
  canvas.width = Math.max(1, Math.ceil(width));
  canvas.height = Math.max(1, Math.ceil(height));
  return canvas.getContext('2d') as Context;
}
