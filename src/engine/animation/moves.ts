import type { Move } from './layers';
import type { EasingName, Keys } from './motion';

type Value = Exclude<keyof Move, 'every'>;

/** From one value to another between two times. */
const go = (value: Value, from: number, to: number, ms: number, easing: EasingName = 'quadOut'): Move => ({
  [value]: { 0: from, [ms]: [to, easing] } satisfies Keys,
});

/** To and fro between two values without end, setting out from their middle. */
function wave(value: Value, low: number, high: number, every: number): Move {
  const middle = (low + high) / 2;
  const keys: Keys = {
    0: middle,
    [every / 4]: [high, 'sineOut'],
    [every * 0.75]: [low, 'sineInOut'],
    [every]: [middle, 'sineIn'],
  };
  return { [value]: keys, every };
}

/** The moves that effects are usually made of. Times are in ms. */
export const moves = {
  go,
  wave,
  grow: (from: number, to: number, ms: number): Move => go('scale', from, to, ms, 'cubicOut'),
  pop: (from = 0.6, ms = 200): Move => go('scale', from, 1, ms, 'backOut'),
  fadeIn: (ms = 200): Move => go('opacity', 0, 1, ms, 'linear'),

  /** Comes down on the table from a larger size. */
  stamp: (from = 1.8, ms = 160): Move => ({
    ...go('scale', from, 1, ms, 'quadIn'),
    opacity: { 0: 0, [ms / 2]: 1 },
  }),

  /** Comes to its place from so far away. */
  slideIn: (x: number, y: number, ms: number): Move => ({
    ...go('x', x, 0, ms, 'cubicOut'),
    ...go('y', y, 0, ms, 'cubicOut'),
    opacity: { 0: 0, [ms / 2]: 1 },
  }),

  /** One hop of so many ms for each height. */
  hops: (heights: number[], ms: number): Move => {
    const y: Keys = { 0: 0 };
    heights.forEach((height, i) => {
      y[(i + 0.5) * ms] = [height, 'quadOut'];
      y[(i + 1) * ms] = [0, 'quadIn'];
    });
    return { y };
  },

  /** A jolt that dies away. */
  shake: (far: number, ms: number): Move => {
    const jolts = (parts: number[]): Keys =>
      Object.fromEntries(parts.map((part, i) => [(i * ms) / (parts.length - 1), part * far]));
    return { x: jolts([0, -1, 0.9, -0.6, 0.4, -0.2, 0]), y: jolts([0, 0.6, -0.5, 0.3, 0]) };
  },

  /** Turns clockwise without end. */
  spin: (every: number): Move => ({ angle: { 0: 0, [every]: -360 }, every }),
  sway: (degrees: number, every: number): Move => wave('angle', -degrees, degrees, every),
  bob: (far: number, every: number): Move => wave('y', -far, far, every),

  /** Shows for `ms` at each of the times, and that over and over: closed eyes that lie on open ones. */
  blink: (times: number[], ms: number, every: number): Move => {
    const opacity: Keys = { 0: 0 };
    for (const time of times) Object.assign(opacity, { [time]: [1, 'step'], [time + ms]: [0, 'step'] });
    return { opacity, every };
  },

  /** The same move, so much later. */
  after: (delay: number, { every, ...values }: Move): Move => {
    const shifted = (keys: Keys) =>
      Object.fromEntries(Object.entries(keys).map(([time, key]) => [Number(time) + delay, key]));
    const later = Object.entries(values).map(([value, keys]) => [value, shifted(keys)]);
    return { ...Object.fromEntries(later), every: every && every + delay };
  },
};
