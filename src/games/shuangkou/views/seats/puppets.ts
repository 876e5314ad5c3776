import { type Layer, moves, type Puppet, type PuppetAnimation, scatter } from '#engine';
import { TURN_RING_ART } from '#games/common/views/seat/index';
import { art } from '#kit';
import { SEATS } from '../../model/table/Seating';
import { seatArt } from '../tableArt';

const { fadeIn, grow, pop, spin, wave } = moves;
const folder = seatArt();

export const clockSpark: Puppet = {
  folder,
  layers: [{ art: 'spark', scale: 0.7, move: wave('scale', 0.75, 1.05, 600) }],
  animations: { daojishi_lizi: { seconds: 0.6 } },
};

const flash = (ring: string, ...more: Layer[]): PuppetAnimation => ({
  seconds: 0.6,
  layers: [{ art: ring, until: 600, fade: 350, move: [grow(0.8, 1.2, 600), fadeIn(80)] }, ...more],
});

/** Around a head: of a player who sits down, and of the two sides once the partners are known. */
export const headFlash: Puppet = {
  folder,
  animations: {
    touxiang: flash(
      TURN_RING_ART,
      ...scatter({ art: 'spark', scale: 0.6 }, { count: 7, reach: 84, ms: 600 }),
    ),
    djqd_l: flash('flash-partner'),
    djqd_h: flash('flash-rival'),
  },
};

export const headBlast: Puppet = {
  folder,
  layers: [
    { art: 'head-blast-1', from: 544, until: 784, fade: 0, move: pop(0.4, 120) },
    { art: 'head-blast-2', from: 784, until: 1024, fade: 120, move: grow(0.85, 1.05, 240) },
  ],
  animations: { animation: { seconds: 1.024 } },
};

/** The first place is 0. */
export const rankAnimation = (order: number): string =>
  order ? `ani${order + 2}_d${order + 1}m` : 'ani2_d1m_2';

const BADGE_SCALE = 0.66;

const badge = (order: number): [string, PuppetAnimation] => [
  rankAnimation(order),
  { seconds: 0.3, layers: [{ art: `rank-${order + 1}`, scale: BADGE_SCALE, move: pop(0.6, 260) }] },
];

export const rank: Puppet = {
  folder,
  animations: {
    ...Object.fromEntries(SEATS.map(badge)),
    // The own first place is celebrated before it goes home, at "yidong".
    ani1_d1m_1: {
      seconds: 1.2,
      events: { yidong: 75 },
      layers: [
        { art: art('rays'), size: [440, 440], until: 950, move: [spin(6000), grow(0.3, 1, 300)] },
        ...scatter({ art: 'spark' }, { count: 12, reach: 210, ms: 800 }),
        {
          art: 'rank-1',
          move: { scale: { 0: 0.4, 260: [1.8, 'backOut'], 900: 1.8, 1130: [BADGE_SCALE * 0.6, 'quadIn'] } },
        },
      ],
    },
  },
};
