import { type Layer, type Move, moves, type Puppet, type PuppetAnimation, scatter } from '#engine';
import { art } from '#kit';
import { shopArt } from '#lobby/base/offer/index';

const { hops, pop, sway, wave } = moves;

/** The larger the prize, the more gold lies at the cat's feet. */
export const LEVELS = [1, 2, 3];
const CALM = 1400;

function cat(head: string, beckonsEvery: number, move?: Move): Layer {
  const layers: Layer[] = [
    { art: 'cat-arm', pivot: [80, -32], move: wave('angle', -14, 0, beckonsEvery) },
    { art: 'cat-body' },
    { art: head, move: sway(1.5, 2 * CALM) },
  ];
  return { at: [0, 10], pivot: [0, -190], move, layers };
}

const heaps = (level: number, move?: Move): Layer[] =>
  [-1, 1].map(side => ({ art: shopArt(`gold-${level + 1}`), at: [side * 150, -168], scale: 0.72, move }));

const coins = (count: number): Layer[] =>
  scatter({ art: art('icon-coin'), size: [48, 48] }, { count, reach: 260, ms: 800, fall: 110 });

const dances = (level: number): [string, PuppetAnimation][] => [
  [`animation3_${level}`, { seconds: 1, events: { end: 98 }, layers: [cat('cat-head', 180, sway(5, 250))] }],
  [
    `animation4_${level}`,
    {
      seconds: 0.8,
      events: { add_img1: 10, add_img2: 45, end: 98 },
      layers: [
        cat('cat-head-happy', 400, hops([34, 12], 280)),
        ...heaps(level, pop(0, 280)),
        ...coins(8 * level),
      ],
    },
  ],
  [`animation5_${level}`, { seconds: 2.8, layers: [cat('cat-head-happy', CALM), ...heaps(level)] }],
];

export const luckyCat: Puppet = {
  folder: 'hall:res/texture/shake/',
  size: [400, 420],
  animations: {
    animation1: {
      seconds: 0.5,
      events: { add_img1: 20, end: 98 },
      layers: [cat('cat-head', CALM, hops([24], 400))],
    },
    animation2: { seconds: 2.8, layers: [cat('cat-head', CALM)] },
    ...Object.fromEntries(LEVELS.flatMap(dances)),
  },
};
