import { type Layer, type Move, moves, type Puppet, scatter } from '#engine';
import { art } from '#kit';
import { shopArt } from '#lobby/base/offer/index';

const { after, fadeIn, go, hops, pop, slideIn, sway, wave } = moves;

const folder = 'hall:res/texture/luckyBox/';
const FLOOR: [number, number] = [0, -170];

function shut(move: Move | Move[], lock: Move | Move[] = sway(5, 1800)): Layer[] {
  const layers: Layer[] = [{ art: 'box-body' }, { art: 'box-lid' }, { art: 'box-lock', move: lock }];
  return [{ pivot: FLOOR, move, layers }];
}

const rattle: Move = { angle: { 0: 0, 60: 4, 180: -4, 300: 5, 420: -5, 540: 6, 660: -6, 720: 0 } };
const crouch: Move = { scaleY: { 0: 1, 720: 1, 880: [0.9, 'quadOut'] } };
const lockFalls = [after(720, go('y', 0, -70, 160, 'quadIn')), after(720, go('opacity', 1, 0, 160))];
const drawing = shut([rattle, crouch], lockFalls);

/** The box that waits, and is shaken. "add_img1" opens it; "add_img2" brings the button to do so, "add_img3" takes it. */
export const shutBox: Puppet = {
  folder,
  size: [480, 480],
  animations: {
    animation1: { seconds: 0.4, events: { add_img2: 20 }, layers: shut(slideIn(0, 60, 300)) },
    animation2: {
      seconds: 2,
      layers: shut([wave('scale', 0.98, 1.02, 2000), { ...hops([10, 4], 240), every: 2000 }]),
    },
    animation3: { seconds: 0.9, events: { add_img3: 5, add_img1: 98 }, layers: drawing },
    animation4: { seconds: 0.9, events: { add_img1: 98 }, layers: drawing },
  },
};

const open = (light: Move, hoard?: Move): Layer[] => [
  { art: 'box-lid-open' },
  { art: 'box-light', move: light },
  { art: 'box-hoard', move: hoard },
  { art: 'box-body' },
];

const twinkles = (count: number): Layer[] =>
  Array.from({ length: count }, (_, i) => ({
    art: shopArt('sparkle'),
    at: [Math.cos(i * 2.4) * 190, 60 + Math.sin(i * 2.4) * 120],
    move: wave('scale', 0, 0.9, 1100 + 170 * i),
  }));

function bursting(coins: number) {
  const coin: Layer = { art: art('icon-coin'), size: [52, 52], at: [0, 40] };
  const layers: Layer[] = [
    { pivot: FLOOR, move: pop(0.88, 240), layers: open(fadeIn(240), go('y', -30, 0, 240, 'backOut')) },
    ...scatter(coin, { count: coins, reach: 270, ms: 900, fall: 90 }),
  ];
  return { seconds: 0.9, events: { add_img1: 10, add_img2: 35 }, layers };
}

const shining = (sparks: number) => ({
  seconds: 2,
  layers: [...open(wave('opacity', 0.6, 1, 2000)), ...twinkles(sparks)],
});

/** The open box: 1 and 2 with the top prize, 3 and 4 with another. Its events bring the contents, then the price. */
export const openBox: Puppet = {
  folder,
  size: [480, 480],
  animations: {
    animation1: bursting(28),
    animation2: shining(9),
    animation3: bursting(12),
    animation4: shining(3),
  },
};
