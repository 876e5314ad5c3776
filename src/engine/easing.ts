/**
 * Curves that turn the elapsed share of time, 0 to 1, into progress that starts at 0 and ends at
 * 1.
 */
export type Easing = (t: number) => number;

const out =
  (f: Easing): Easing =>
  t =>
    1 - f(1 - t);
/**
 * The halves meet at 0.5 because f(1) is 1; quad at 0.75 gives 1 - 0.25 / 2 = 0.875.
 */
const inOut =
  (f: Easing): Easing =>
  t =>
    t < 0.5 ? f(2 * t) / 2 : 1 - f(2 - 2 * t) / 2;

const quad: Easing = t => t * t;
const cubic: Easing = t => t * t * t;
const sine: Easing = t => 1 - Math.cos((t * Math.PI) / 2);
/**
 * Dips below 0 early on, so `backOut` overshoots 1 before it settles.
 */
const back: Easing = t => t * t * (2.70158 * t - 1.70158);
const bounceOut: Easing = t => {
  // The square of `d`, so that each arc reaches exactly 1 where the next begins.
  const n = 7.5625;
  const d = 2.75;
  if (t < 1 / d) return n * t * t;
  if (t < 2 / d) return n * (t - 1.5 / d) ** 2 + 0.75;
  if (t < 2.5 / d) return n * (t - 2.25 / d) ** 2 + 0.9375;
  return n * (t - 2.625 / d) ** 2 + 0.984375;
};

export const easings = {
  linear: ((t: number) => t) as Easing,
  /** Holds the earlier value to the last moment. */
  step: ((t: number) => Math.floor(t)) as Easing,
  quadIn: quad,
  quadOut: out(quad),
  quadInOut: inOut(quad),
  cubicIn: cubic,
  cubicOut: out(cubic),
  cubicInOut: inOut(cubic),
  sineIn: sine,
  sineOut: out(sine),
  sineInOut: inOut(sine),
  backOut: out(back),
  bounceOut,
} satisfies Record<string, Easing>;
