import { stopTweens, tween } from '#engine';
import { pfbm } from '#framework/ui/pfbm';

const SHAKEN = ['dealCardLayer', 'playerLayer'] as const;

const JOLTS = [
  [-1, 0.6],
  [0.9, -0.5],
  [-0.6, 0.3],
  [0.4, -0.2],
  [-0.2, 0],
  [0, 0],
];

/** Jolts the cards and the players; the felt and the buttons keep still. Harder jolts last longer. */
export function shakeTable(far: number): void {
  const seconds = 0.03 + far / 600;
  for (const name of SHAKEN) {
    const layer = pfbm.instance(name);
    if (!layer) continue;
    stopTweens(layer);
    const shake = tween(layer);
    for (const [x, y] of JOLTS) shake.to(seconds, { x: x * far, y: y * far });
    shake.start();
  }
}
