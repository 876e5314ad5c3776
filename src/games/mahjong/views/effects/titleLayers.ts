import { bothSides, type Layer, moves } from '#engine';
import { art } from '#kit';
import { effectArt, titleFont } from './swashes';
import type { Grade, WinTitle } from './winTitle';

const { after, bob, fadeIn, go, grow, pop, spin, stamp, sway } = moves;

const GRADES: Record<Grade, { outline: string; leastWidth: number; lotus: [y: number, scale: number] }> = {
  1: { outline: '#08332E', leastWidth: 360, lotus: [88, 0.5] },
  2: { outline: '#0F2C5C', leastWidth: 400, lotus: [106, 0.7] },
  3: { outline: '#2E1560', leastWidth: 490, lotus: [108, 0.76] },
  4: { outline: '#62100C', leastWidth: 560, lotus: [126, 0.95] },
};
const LETTER = 72;

const rays = (grade: Grade): Layer => ({
  art: art('rays'),
  at: [0, 40],
  scale: grade === 4 ? 2.3 : 1.6,
  from: 160,
  move: [grow(0.3, 1, 500), fadeIn(), spin(24000)],
});

const wing = (at: Layer['at'], scale: number): Layer => ({
  art: effectArt('title-wing'),
  at,
  scale,
  pivot: [-130, -120],
  from: 300,
  move: [go('angle', -35, 0, 400, 'backOut'), grow(0.6, 1, 300), fadeIn(120), sway(1.5, 1400)],
});

const fan = (grade: Grade): Layer => ({
  ...(grade === 4
    ? { art: effectArt('title-fan-red'), at: [0, 144] }
    : { art: effectArt('title-fan'), at: [0, 118], scale: 0.84 }),
  pivot: [0, -145],
  from: 250,
  move: [go('scaleX', 0.05, 1, 300, 'cubicOut'), go('scaleY', 0.6, 1, 160), fadeIn(100)],
});

const silk = (edge: number): Layer => ({
  art: effectArt('title-silk'),
  at: [edge + 56, -62],
  scale: 0.9,
  pivot: [-130, 40],
  from: 280,
  move: [grow(0.2, 1, 360), sway(3, 1100)],
});

const lotus = (grade: Grade, [y, scale]: [number, number]): Layer => ({
  art: effectArt(grade === 4 ? 'title-lotus-gold' : 'title-lotus'),
  at: [0, y],
  scale,
  pivot: [0, -108],
  from: 200,
  move: pop(0.1, 300),
});

const cloud = (edge: number): Layer => ({
  art: effectArt('title-cloud'),
  at: [edge, -56],
  scale: 0.68,
  from: 200,
  move: [go('x', -30, 0, 900), fadeIn(), bob(2, 1800)],
});

/** A title that unfolds and stays. Each grade keeps what the lower ones have; a compact one has no rays, fan and silk. */
export function titleLayers({ name, grade }: WinTitle, { isCompact = false } = {}): Layer[] {
  const look = GRADES[grade];
  const width = Math.max(look.leastWidth, name.length * LETTER + 200);
  const edge = width / 2;
  const from = (least: Grade, layers: Layer[]) => (grade >= least ? layers : []);
  return [
    ...from(3, isCompact ? [] : [rays(grade)]),
    ...from(4, bothSides(isCompact ? wing([edge + 60, 54], 0.8) : wing([edge + 44, 88], 1))),
    ...from(3, isCompact ? [] : [fan(grade), ...bothSides(silk(edge))]),
    lotus(grade, isCompact && grade > 1 ? [102, 0.7] : look.lotus),
    { art: effectArt(`title-plate-${grade}`), size: [width, 148], move: [pop(), fadeIn(80)] },
    ...from(2, bothSides(cloud(edge))),
    {
      text: name,
      font: titleFont(LETTER, look.outline),
      at: [0, 4],
      from: 120,
      move: [stamp(2), after(160, { scale: { 0: 1, 60: 1.06, 180: 1 } })],
    },
  ];
}
