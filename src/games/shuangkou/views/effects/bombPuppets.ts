import { type Layer, moves, type Puppet, type PuppetAnimation, scatter, setPuppets } from '#engine';
import { centreArt, effectArt, seatArt } from '../tableArt';

const { go, grow, spin, stamp, wave } = moves;

/** From this many lines on a bomb is a big one. */
const BIG = 8;
export const FLIGHT_SECONDS = 0.33;

export interface BombLook {
  flight: string;
  blast: string;
  /** Each line makes the blast larger. */
  scale: number;
  /** From the blast's middle to either side, before it is scaled. */
  reach: number;
  /** How far the table is jolted. */
  shake: number;
}

export function bombLook(lines: number): BombLook {
  const [name, reach] = lines >= BIG ? ['Ani_dazha_', 245] : ['Ani_zhadan_', 200];
  const over = Math.min(lines, 12) - 5;
  return { flight: `${name}1`, blast: `${name}2`, scale: 0.84 + 0.07 * over, reach, shake: 6 + 2 * over };
}

const flight = (body: Layer[]): PuppetAnimation => ({
  seconds: FLIGHT_SECONDS,
  layers: [{ move: [spin(FLIGHT_SECONDS * 1000), grow(0.5, 1, 200)], layers: body }],
});

/** Both games show these. */
export const HITS = 'hall:res/texture/table/hits';

const lit = (art: string, fuse: [number, number]): Layer[] => [
  { art },
  { art: seatArt('spark'), at: fuse, move: wave('scale', 0.8, 1.3, 120) },
];

/** `slow` stretches all times; `heart` is what bursts open behind the word. */
function blast(slow: number, heart: Layer[], bits: Layer[]): PuppetAnimation {
  const ms = (time: number) => time * slow;
  return {
    seconds: slow,
    layers: [
      { art: 'blast-flash', until: ms(350), move: grow(0.3, 1.3, ms(100)) },
      { art: 'blast-ring', at: [0, -56], until: ms(500), move: grow(0.2, 1.5, ms(500)) },
      ...[-70, 60].map(
        (x): Layer => ({
          art: 'blast-smoke',
          at: [x, x / 3],
          opacity: 0.8,
          from: ms(500),
          until: ms(1000),
          fade: ms(350),
          move: [grow(0.6, 1.2, ms(500)), go('y', 0, 60, ms(500))],
        }),
      ),
      ...heart,
      { art: 'blast-cloud', at: [0, -80], from: ms(80), until: ms(800), move: grow(0.5, 1, ms(300)) },
      { art: 'blast-sparks', from: ms(40), until: ms(600), move: grow(0.3, 1.1, ms(560)) },
      ...bits,
      { art: 'word-bomb', from: ms(60), until: ms(800), move: stamp(2, ms(140)) },
    ],
  };
}

const star: Layer[] = [{ art: 'blast-star', until: 650, move: grow(0.2, 1.08, 160) }];

const lotus: Layer[] = [
  { art: 'blast-flash', scale: 3.2, opacity: 0.55, until: 420, fade: 380 },
  { art: 'blast-ring', at: [0, -56], from: 200, until: 900, move: grow(0.3, 2.4, 700) },
  {
    art: 'blast-lotus',
    at: [0, 40],
    pivot: [0, -150],
    until: 980,
    move: go('scale', 0.2, 1, 300, 'backOut'),
  },
];

function bomb(small: Layer[], big: Layer[], bit: Layer): Puppet {
  return {
    folder: effectArt(),
    animations: {
      Ani_zhadan_1: flight(small),
      Ani_zhadan_2: blast(1, star, scatter(bit, { count: 6, reach: 230, ms: 650, fall: 30 })),
      Ani_dazha_1: flight(big),
      Ani_dazha_2: blast(1.4, lotus, scatter(bit, { count: 18, reach: 420, ms: 1100, fall: 70 })),
    },
  };
}

export const plainBomb = bomb(lit(`${HITS}/bomb`, [28, 46]), lit('bomb-big', [42, 70]), {
  art: seatArt('spark'),
});

const flower = (scale: number): Layer => ({ art: centreArt('match-lotus'), scale });

// A role's own bomb: the lady throws lotus flowers.
setPuppets([['bomb/Zhadan_bainianzi', bomb([flower(0.5)], [flower(0.8)], flower(0.22))]]);
