import { fontOf, type TextStyle } from './style';

const widths = new Map<string, Map<string, number>>();
let canvas: CanvasRenderingContext2D | null | undefined;

/** Width of a text in design units. Without a page, a wide character counts as one size and a narrow one as 0.56. */
export function textWidth(text: string, style: TextStyle): number {
  const font = fontOf(style);
  let known = widths.get(font);
  if (!known) widths.set(font, (known = new Map()));
  let width = known.get(text);
  if (width === undefined) {
    if (known.size > 5000) known.clear();
    width = measure(text, font) ?? estimate(text, style.size);
    known.set(text, width);
  }
  return width;
}

function measure(text: string, font: string): number | null {
  if (canvas === undefined) {
    canvas = typeof document === 'undefined' ? null : document.createElement('canvas').getContext('2d');
  }
  if (!canvas) return null;
  canvas.font = font;
  return canvas.measureText(text).width;
}

function estimate(text: string, size: number): number {
  let units = 0;
  for (const char of text) units += char > '\u2e7f' ? 1 : 0.56;
  return units * size;
}
