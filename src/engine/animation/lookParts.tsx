/*
 * Holds the pieces that looks and layers are put together from: finding a picture by its short
 * name, fitting it into a box, the title font, and two frames drawn as SVG. `Art` and `fitted`
 * find pictures in the same way, so a size worked out beforehand agrees with what is shown. The
 * drawn frames are made once, when the module loads, and shared by whatever shows them.
 */
import { frameAt } from '../assets/frameAt';
import { Frame, Picture } from '../assets/picture';
import type { Settings } from '../prefab';
import { Label } from '../widgets/label';
import { Sprite } from '../widgets/sprite';
import type { Appearance } from './puppets';

export interface Box {
  width: number;
  height: number;
}

export const KIT = 'resources:res/texture/kit/';

/**
 * A name with a colon is a full "bundle:path"; any other is looked up in the kit.
 */
const frameOf = (art: string): Frame | null => frameAt(art.includes(':') ? art : KIT + art);

/** The size in which a picture just fits into the box; the box itself without one. */
export function fitted(art: string | undefined, { width, height }: Box): [width: number, height: number] {
  const frame = art ? frameOf(art) : null;
  if (!frame) return [width, height];
  // The smaller ratio keeps the proportions: a picture of 200 by 200 in a box of 100 by 50 is
  // scaled by 0.25 to 50 by 50. Small pictures are enlarged in the same way.
  const scale = Math.min(width / frame.width, height / frame.height);
  return [frame.width * scale, frame.height * scale];
}

interface ArtProps extends Box {
  name?: string;
  art: string;
  at?: [x: number, y: number];
  anchor?: [x: number, y: number];
}

export function Art({ name, art, width, height, at, anchor }: ArtProps) {
  const frame = frameOf(art);
  // An empty node keeps the name, so that motions addressed to it still have a node to move.
  if (!frame) return <node name={name} />;
  return <Sprite name={name} frame={frame} size={fitted(art, { width, height })} at={at} anchor={anchor} />;
}

export const Rays = ({ width, height }: Box) => <Art name="rays" art="rays" width={width} height={height} />;

export const titleFont = (fontSize: number): Settings<Label> => ({
  fontSize,
  bold: true,
  color: ['#FFFFFF', '#FFE49A'],
  outline: '#0B3B36',
  outlineWidth: fontSize / 6,
});

/** What the record itself brings along: its picture, its text or both. Without either it is `art`. */
export function Middle({ puppet, art, width, height }: Box & { puppet: Appearance; art?: string }) {
  // The fallback counts only when there is no text, so a puppet with text alone gets no picture
  // behind it.
  const { text, art: own = text ? undefined : art } = puppet;
  // The tightest of three limits wins: ten characters in a box of 300 by 84 allow 44, 33.6 and 27,
  // so the size is 27. The 1 avoids dividing by zero when there is no text.
  const size = Math.min(44, height * 0.4, (width * 0.9) / Math.max(1, text?.length ?? 0));
  return (
    <node name="middle">
      {own && <Art art={own} width={width} height={height} />}
      {text && <Label text={text} at={[0, own ? -height * 0.4 : 0]} {...titleFont(size)} />}
    </node>
  );
}

const drawn = (name: string, width: number, height: number, shapes: string): Frame =>
  new Frame(
    new Picture(name, width, height, {
      svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${shapes}</svg>`,
    }),
  );

/** A slanting strip of light that fades towards both sides. */
export const lightStrip = drawn(
  'light strip',
  80,
  100,
  `<linearGradient id="l" gradientUnits="userSpaceOnUse" x1="30" x2="80" gradientTransform="matrix(1 0 -.3 1 0 0)"><stop stop-color="#FFFBF0" stop-opacity="0"/><stop offset=".5" stop-color="#FFFBF0" stop-opacity=".7"/>
  <stop offset="1" stop-color="#FFFBF0" stop-opacity="0"/></linearGradient><path fill="url(#l)" d="M30 0H80L50 100H0z"/>`,
);

/** The edge of a blast: a ring that is bright outside and fades inwards. */
export const blastRing = drawn(
  'blast ring',
  300,
  300,
  `<radialGradient id="b"><stop offset=".6" stop-color="#FFC94D" stop-opacity="0"/><stop offset=".94" stop-color="#FFE49A" stop-opacity=".9"/>
  <stop offset="1" stop-color="#FFFBF0" stop-opacity="0"/></radialGradient><circle cx="150" cy="150" r="150" fill="url(#b)"/>`,
);
