/*
 * Draws a line of text as a row of sprites, one for each character that the font has a picture
 * for. The font cuts its strips into frames once, when it is built; the label looks glyphs up in
 * it and lays the whole line out again after each change of text, font or width limit. Setters may
 * run before the settings are complete, as layout waits for that.
 */
import { Frame, Picture } from '../assets/picture';
import { Component, component } from '../component';
import { Node } from '../node';
import { Sprite } from './sprite';

interface Glyph {
  frame: Frame;
  advance: number;
}

/** Characters that are pictures, cut from strips of equal cells. */
export class PictureFont {
  private glyphs = new Map<string, Glyph>();

  constructor(
    readonly cell: [width: number, height: number],
    /** The characters of each strip, by its address. */
    strips: Record<string, string>,
    advanceOf: (character: string) => number,
  ) {
    const [width, height] = cell;
    for (const [art, characters] of Object.entries(strips)) {
      [...characters].forEach((character, i, all) => {
        // The whole strip is laid behind a picture one cell wide and moved left by `i` cells. With
        // cells 40 wide and three characters, the last one has its strip at -80, 120 wide, so its
        // own cell fills the picture.
        const picture = new Picture(`${art} ${character}`, width, height, {
          recipe: { size: cell, layers: [{ art, box: [-i * width, 0, all.length * width, height] }] },
        });
        // A character that occurs in several strips keeps the glyph set last.
        this.glyphs.set(character, { frame: new Frame(picture), advance: advanceOf(character) });
      });
    }
  }

  /** Characters that the font lacks are left out. */
  glyphsOf(text: string): Glyph[] {
    return [...text].flatMap(character => this.glyphs.get(character) ?? []);
  }
}

/** One line in a picture font. The node takes the line's size, so its anchor aligns it. */
@component('PictureLabel')
export class PictureLabel extends Component {
  private _text = '';
  private _font: PictureFont | null = null;
  private _fontForMinus: PictureFont | null = null;
  private _maxWidth = Number.POSITIVE_INFINITY;
  private letters: Sprite[] = [];
  private settled = false;

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    this._text = String(value);
    this.layout();
  }
  get font() {
    return this._font;
  }
  set font(value: PictureFont | null) {
    this._font = value;
    this.layout();
  }
  /** Takes the font's place while the text begins with "-". */
  get fontForMinus() {
    return this._fontForMinus;
  }
  set fontForMinus(value: PictureFont | null) {
    this._fontForMinus = value;
    this.layout();
  }
  /** A longer line is drawn smaller. */
  get maxWidth() {
    return this._maxWidth;
  }
  set maxWidth(value: number) {
    this._maxWidth = value;
    this.layout();
  }

  override onSettings(): void {
    this.settled = true;
    this.layout();
  }

  private layout(): void {
    const font = (this._text.startsWith('-') && this._fontForMinus) || this._font;
    if (!this.settled || !font) return;
    const { node, letters } = this;
    const glyphs = font.glyphsOf(this._text);
    const width = glyphs.reduce((sum, { advance }) => sum + advance, 0);
    // Without glyphs the width is 0 and a positive limit divided by it gives Infinity, so the
    // scale stays 1.
    const scale = Math.min(1, this._maxWidth / width);
    node.setSize(width * scale, font.cell[1] * scale);
    // Sprites are only ever added; a shorter text hides the surplus ones, and a longer text later
    // shows them again.
    while (letters.length < glyphs.length) letters.push(this.newLetter());
    // `x` runs along the left edges, starting where the anchor puts the line's left end: -40 for a
    // width of 40 and an anchor of 1.
    let x = -node.anchorX * node.width;
    letters.forEach((letter, i) => {
      letter.node.active = i < glyphs.length;
      if (!letter.node.active) return;
      const { frame, advance } = glyphs[i];
      letter.frame = frame;
      letter.node.scaleX = letter.node.scaleY = scale;
      letter.node.setPosition(x + (advance * scale) / 2, (0.5 - node.anchorY) * node.height);
      x += advance * scale;
    });
  }

  private newLetter(): Sprite {
    const node = new Node('letter');
    this.node.addChild(node);
    return node.addComponent(Sprite);
  }
}
