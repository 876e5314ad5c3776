import { moves, type Puppet, scatter } from '#engine';
import { LAYOUT } from '../tiles/layout';

const { after, fadeIn, go, grow, pop, spin } = moves;
const { end, step, gap, y } = LAYOUT.ownHand;

const FOLDER = '42092:res/texture/effects/';
const SHOWN_AT: [number, number] = [0, -70];
const SHOWN_SIZE = 1.5;
/** When the tile sets out for the hand, and how long it takes. */
const LEAVES = 660;
const FLIGHT = 220;

/** A beam brings the lucky tile down; at "add_img2" it has reached the place of the drawn tile. */
export const takeHuPuppet: Puppet = {
  folder: FOLDER,
  animations: {
    animation1: {
      seconds: 0.9,
      events: { add_img2: 99 },
      layers: [
        {
          at: SHOWN_AT,
          layers: [
            { art: 'fx-beam', at: [0, 170], until: 620, move: [go('y', 260, 0, 180, 'quadIn'), fadeIn(90)] },
            { art: 'fx-burst', scale: 1.3, from: 160, until: 780, move: [pop(0.3), spin(9000)] },
            { art: 'fx-ring', from: 160, until: 720, fade: 320, move: grow(0.4, 1.3, 560) },
            ...scatter({ art: 'fx-spark', scale: 0.6, from: 180 }, { count: 9, reach: 230, ms: 600 }),
            {
              name: 'tile',
              scale: SHOWN_SIZE,
              move: [
                go('y', 300, 0, 180, 'quadIn'),
                fadeIn(90),
                { scale: { 0: 1, 180: 1, 230: [1.1, 'quadOut'], 340: [1, 'sineInOut'] } },
                after(LEAVES, go('x', 0, end + step + gap - SHOWN_AT[0], FLIGHT, 'cubicInOut')),
                after(LEAVES, go('y', 0, y - SHOWN_AT[1], FLIGHT, 'cubicIn')),
                after(LEAVES, go('scale', 1, 1 / SHOWN_SIZE, FLIGHT)),
              ],
            },
          ],
        },
      ],
    },
  },
};

/** The light under a new meld. */
export const tanPuppet: Puppet = {
  folder: FOLDER,
  animations: {
    animation: {
      seconds: 0.85,
      layers: [
        { art: 'fx-burst', scale: 1.9, from: 240, until: 850, fade: 380, move: grow(0.5, 1, 300) },
        { art: 'fx-ring', from: 300, until: 850, fade: 400, move: grow(0.6, 1.5, 550) },
      ],
    },
  },
};
