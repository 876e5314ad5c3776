import { CanvasSource, Texture } from 'pixi.js';
import type { PlacedRun, TextBlock } from '../text/layout';
import { fontOf, type TextStyle } from '../text/style';

interface Entry {
  texture: Texture<CanvasSource>;
  /** Room for the outline around the text. */
  pad: number;
  users: number;
}

/** So many short texts are kept when nobody shows them: those of a scrolling list come again at once. */
const SPARE = 128;
/** In square units. */
const SHORT = 200 * 50;

/** Textures of texts. Labels that show the same text in the same style share one. */
export class Texts {
  private entries = new Map<string, Entry>();
  /** The keys of those without users, the oldest first. */
  private spare = new Set<string>();
  /** The renderer's library keeps a note of every canvas that it has ever drawn, so they are written on again. */
  private wiped: CanvasSource[] = [];

  constructor(private density: number) {}

  take(block: TextBlock, align: 'left' | 'center' | 'right'): { key: string; entry: Entry } {
    const key = JSON.stringify([align, block]);
    let entry = this.entries.get(key);
    if (!entry) this.entries.set(key, (entry = this.draw(block, align, this.density)));
    entry.users++;
    this.spare.delete(key);
    return { key, entry };
  }

  give(key: string): void {
    const entry = this.entries.get(key);
    if (!entry || --entry.users > 0) return;
    if (entry.texture.width * entry.texture.height > SHORT) return this.drop(key);
    this.spare.add(key);
    const [oldest] = this.spare;
    if (this.spare.size > SPARE) this.drop(oldest);
  }

  private drop(key: string): void {
    const { texture } = this.entries.get(key) as Entry;
    const { source } = texture;
    texture.destroy();
    source.unload();
    // Less than any text needs, so the next one finds it cleared by the change of size.
    source.resize(1, 1);
    this.wiped.push(source);
    this.entries.delete(key);
    this.spare.delete(key);
  }

  private draw(block: TextBlock, align: 'left' | 'center' | 'right', density: number): Entry {
    const strokes = block.lines.flatMap(l => l.runs.map(r => (r.style.outline ? r.style.outlineWidth : 0)));
    const pad = Math.ceil(Math.max(2, ...strokes.map(w => w / 2 + 1)));
    const padded = (length: number) => Math.ceil((length + 2 * pad) * density) / density;
    const source = this.wiped.pop() ?? new CanvasSource({ resolution: density });
    source.resize(padded(block.width), padded(block.height));
    const g = source.context2D as CanvasRenderingContext2D;
    g.scale(density, density);
    g.lineJoin = 'round';
    block.lines.forEach((line, i) => {
      const middle = pad + (i + 0.5) * block.lineHeight;
      const free = block.width - line.width;
      const left = pad + (align === 'left' ? 0 : align === 'right' ? free : free / 2);
      for (const run of line.runs) write(g, run, left + run.x, middle);
    });
    return { texture: new Texture({ source }), pad, users: 0 };
  }
}

/** Chinese letters look centred when the base line lies 0.36 sizes below the middle of the line. */
function write(
  g: CanvasRenderingContext2D,
  { text, style, width }: PlacedRun,
  x: number,
  middle: number,
): void {
  const base = middle + style.size * 0.36;
  g.font = fontOf(style);
  if (style.outline && style.outlineWidth) {
    g.strokeStyle = style.outline;
    g.lineWidth = style.outlineWidth;
    g.strokeText(text, x, base);
  }
  g.fillStyle = paintOf(g, style, middle);
  g.fillText(text, x, base);
  if (style.underline) g.fillRect(x, base + style.size * 0.12, width, Math.max(1, style.size / 16));
}

function paintOf(
  g: CanvasRenderingContext2D,
  { color, size }: TextStyle,
  middle: number,
): string | CanvasGradient {
  if (typeof color === 'string') return color;
  const gradient = g.createLinearGradient(0, middle - size * 0.45, 0, middle + size * 0.45);
  gradient.addColorStop(0, color[0]);
  gradient.addColorStop(1, color[1]);
  return gradient;
}
