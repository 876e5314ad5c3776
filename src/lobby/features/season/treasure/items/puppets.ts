import { type Layer, moves, type Puppet, scatter } from '#engine';
import { art } from '#kit';

const { after, fadeIn, go, grow, slideIn, wave } = moves;

const folder = 'hall:res/texture/treasure/';
const FOOT: [number, number] = [0, -200];

const lock: Layer = { art: 'box-lock' };
const shut: Layer[] = [{ art: 'box-body' }, { art: 'box-lid' }, lock];

const sparkle = (at: [number, number], every: number): Layer => ({
  art: 'hall:res/texture/shop/sparkle',
  size: [44, 44],
  at,
  move: wave('scale', 0.1, 1, every),
});

/** The great box comes down, tells the screen with "add_img2" to appear, and then breathes. */
export const mainBox: Puppet = {
  folder,
  animations: {
    animation1: {
      seconds: 0.5,
      events: { add_img2: 50 },
      layers: [
        {
          layers: shut,
          pivot: FOOT,
          move: [slideIn(0, 160, 250), { scaleY: { 220: 1, 320: 0.92, 500: [1, 'backOut'] } }],
        },
      ],
    },
    animation2: {
      seconds: 2,
      layers: [
        { layers: shut, pivot: FOOT, move: wave('scale', 0.99, 1.02, 2000) },
        sparkle([-150, 120], 1700),
        sparkle([170, 40], 2300),
      ],
    },
  },
};

const OPENS = 520;
const rattle = { angle: { 0: 0, 60: 4, 120: -4, 180: 4, 240: -4, 300: 4, 360: 0 } };

/** The same box rattles and bursts open; "add_img1" is the moment for the prizes. */
export const openingBox: Puppet = {
  folder,
  animations: {
    animation: {
      seconds: 1.5,
      events: { add_img1: 75 },
      layers: [
        { art: art('rays'), size: [760, 760], from: OPENS, move: [grow(0.3, 1, 400), fadeIn()] },
        { art: 'box-lid-open', from: OPENS },
        { art: 'box-light', from: OPENS, move: fadeIn(240) },
        { art: 'box-hoard', from: OPENS, move: go('y', -30, 0, 240, 'backOut') },
        {
          pivot: FOOT,
          move: rattle,
          layers: [
            { art: 'box-body' },
            { art: 'box-lid', until: OPENS, fade: 0, move: after(420, go('y', 0, 30, 100)) },
            { ...lock, until: OPENS, fade: 160, move: after(360, go('y', 0, -60, 160, 'quadIn')) },
          ],
        },
        ...scatter(
          { art: art('icon-coin'), size: [52, 52], at: [0, 60], from: OPENS },
          { count: 16, reach: 340, ms: 900, fall: 90 },
        ),
      ],
    },
  },
};
