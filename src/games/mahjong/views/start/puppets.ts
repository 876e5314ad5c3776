import { type Layer, moves, type Puppet, scatter } from '#engine';
import { art } from '#kit';
import { dim, effectArt, lasting, swash } from '../effects/swashes';
import { tileArt } from '../tiles/tileLook';

const { grow, spin, stamp, wave } = moves;

const startArt = (name: string): string => `42092:res/texture/start/${name}`;

const START_MS = 1300;

/** The heads come in at "add_img_e1" and leave at "add_img_s2". */
export const startPuppet: Puppet = {
  animations: {
    animation: {
      seconds: START_MS / 1000,
      events: { add_img_e1: 12, add_img_s2: 82 },
      layers: [
        dim(0.55, START_MS),
        { art: effectArt('fx-ring'), from: 240, until: 1000, fade: 500, move: grow(0.4, 2, 760) },
        {
          until: START_MS,
          layers: [swash('red'), { art: startArt('word-start'), from: 100, move: stamp() }],
        },
        ...scatter({ art: effectArt('fx-spark'), scale: 0.7, from: 260 }, { count: 10, reach: 330, ms: 700 }),
      ],
    },
  },
};

const ROUND_MS = 4000;
const TILES = 8;
const ANTICLOCKWISE = { angle: { 0: 0, [ROUND_MS]: 360 }, every: ROUND_MS };

/** It turns against the dish, and so stays upright but for its rocking. */
function shuffledTile(index: number): Layer {
  const direction = (2 * Math.PI * index) / TILES;
  const rocking = index % 2 ? 28 : -28;
  return {
    art: tileArt('wall'),
    at: [110 * Math.cos(direction), 110 * Math.sin(direction)],
    scale: 0.56,
    move: [ANTICLOCKWISE, wave('angle', -rocking, rocking, 1000 + 170 * (index % 3))],
  };
}

export const matchPuppet: Puppet = lasting(ROUND_MS, [
  { art: startArt('match-dish') },
  { art: effectArt('fx-swirl'), scale: 0.9, opacity: 0.6, move: spin(1600) },
  { art: art('level-4'), size: [104, 104], move: wave('scale', 0.96, 1.04, 2000) },
  { move: spin(ROUND_MS), layers: Array.from({ length: TILES }, (_, i) => shuffledTile(i)) },
]);
