import { moves, type Puppet, type PuppetAnimation } from '#engine';
import type { Seal } from './claimOptions';

const { fadeIn, go, grow, pop, stamp } = moves;

export const claimArt = (name: string): string => `42092:res/texture/claims/${name}`;

export const SEAL_ART: Record<Seal, string> = {
  win: claimArt('act-hu'),
  chow: claimArt('act-chi'),
  pung: claimArt('act-peng'),
  kong: claimArt('act-gang'),
  pass: claimArt('act-guo'),
};

const stamped = (seal: Seal): PuppetAnimation => ({
  seconds: 0.7,
  layers: [
    { art: 'fx-burst', scale: 1.25, from: 120, until: 700, fade: 300, move: pop(0.4, 260) },
    { art: 'fx-ring', from: 150, until: 600, fade: 320, move: grow(0.45, 1.1, 450) },
    { art: SEAL_ART[seal], scale: 1.6, until: 700, fade: 160, move: stamp() },
  ],
});

/** What a seat calls out: a claim, or that it lets a joker float away. */
export const callPuppet: Puppet = {
  folder: '42092:res/texture/effects/',
  animations: {
    chow: stamped('chow'),
    pung: stamped('pung'),
    kong: stamped('kong'),
    piao: {
      seconds: 1,
      layers: [
        { art: 'fx-swirl', scale: 0.75, until: 1000, move: [go('angle', 0, -360, 1000), fadeIn(150)] },
        {
          art: claimArt('word-float'),
          until: 1000,
          // It steps aside for the joker, which is shown at the same place.
          move: [pop(), go('x', 0, 135, 220, 'cubicOut'), go('y', 0, 30, 1000), fadeIn(100)],
        },
      ],
    },
  },
};
