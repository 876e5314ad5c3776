import { type NodeProps, PictureFont, PictureLabel, type Settings } from '#engine';

const advances: Record<string, number> = { 1: 21, 4: 37, '+': 30, '-': 27, '.': 15, 万: 40, 亿: 40 };

function scoreFont(name: string): PictureFont {
  const strip = `commonSkin:res/texture/numbers/${name}`;
  const strips = { [strip]: '0123456789+-.万', [`${strip}-yi`]: '亿' };
  return new PictureFont([44, 64], strips, character => advances[character] ?? 35);
}

const scoreFonts = { gain: scoreFont('num-gain'), loss: scoreFont('num-loss') };

/** An amount won or lost, 64 high, such as "+1.2万": golden, and cold behind a minus. */
export const Score = (props: NodeProps & Settings<PictureLabel>) => (
  <PictureLabel font={scoreFonts.gain} fontForMinus={scoreFonts.loss} {...props} />
);
