import type { Prefab, Settings } from '../prefab';
import type { Label } from '../widgets/label';
import type { Keys } from './motion';

type Point = [x: number, y: number];

/**
 * Values by the ms, from the layer's appearance on, at which they are reached: `{ 0: 0.3, 100: [1, 'backOut'] }`. They
 * are seen from the layer at rest: x, y and angle are added, scale and opacity multiplied. So several moves can overlap.
 */
export interface Move {
  x?: Keys;
  y?: Keys;
  /** In degrees, anticlockwise. */
  angle?: Keys;
  scale?: Keys;
  scaleX?: Keys;
  scaleY?: Keys;
  opacity?: Keys;
  /** Starts anew after so many ms, and runs on through the rounds of an animation that repeats. */
  every?: number;
}

/** One picture, text or group of a puppet. Times are in ms from the appearance of the layer that holds it. */
export interface Layer {
  /** The name of its node, for code that puts something of its own into it. */
  name?: string;
  /** A picture in the puppet's `folder`, or "bundle:path". Several take turns, each for `frameTime`. */
  art?: string | string[];
  frameTime?: number;
  /** Stretches the picture. */
  size?: [width: number, height: number];
  tint?: string;
  text?: string;
  font?: Settings<Label>;
  /** Anything else that a screen can show. */
  node?: Prefab;
  /** What lies in front of it and moves with it, back to front. */
  layers?: Layer[];

  at?: Point;
  scale?: number;
  angle?: number;
  /** From 0 to 1. */
  opacity?: number;
  /** Mirrors it with its moves of angle and scale, and all that it holds. */
  flip?: boolean;
  /** The point, from its own middle, about which its moves turn and scale it. */
  pivot?: Point;

  from?: number;
  /** When it is gone; without that it stays. */
  until?: number;
  /** How long it fades before it is gone: 200 unless given. */
  fade?: number;
  move?: Move | Move[];
}

/** A layer and its mirror image on the other side of the middle. */
export const bothSides = (layer: Layer): Layer[] => [{ flip: true, layers: [layer] }, layer];

interface Scatter {
  count: number;
  /** How far the farthest bits fly, and for how long. */
  reach: number;
  ms: number;
  /** How far they have sunk at the end. */
  fall?: number;
}

/** The golden angle spreads any number of bits evenly, and never in a visible pattern. */
const GOLDEN = 0.618034;

/** Copies of a layer that fly apart, tumbling, and fade: sparks, coins, petals. */
export function scatter(bit: Layer, { count, reach, ms, fall = 0 }: Scatter): Layer[] {
  return Array.from({ length: count }, (_, i) => {
    const direction = i * GOLDEN * 2 * Math.PI;
    const far = reach * Math.sqrt(0.3 + (0.7 * (i + 1)) / count);
    const flight: Move = {
      x: { 0: 0, [ms]: [Math.cos(direction) * far, 'cubicOut'] },
      y: { 0: 0, [ms]: [Math.sin(direction) * far, 'cubicOut'] },
      angle: { 0: i * 50, [ms]: i * 50 + (i % 2 ? 220 : -160) },
      scale: { 0: 0.3, [ms / 4]: 1 - (i % 3) * 0.15 },
    };
    const sinking: Move = { y: { 0: 0, [ms]: [-fall, 'quadIn'] } };
    const move = [flight, sinking, bit.move ?? []].flat();
    return { ...bit, until: (bit.from ?? 0) + ms, fade: ms / 3, move };
  });
}
