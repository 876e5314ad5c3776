/*
 * Mixes the tones of an effect into one stretch of silence that lasts until the latest tone ends,
 * then levels the sum to the effect's loudness.
 */
import { addTone, level, silence, type Tone } from './synth';

export interface Effect {
  tones: Tone[];
  /** The loudest moment, 0 to 1. */
  loud: number;
}

export const effectSeconds = ({ tones }: Effect): number =>
  Math.max(...tones.map(t => (t.at ?? 0) + t.seconds));

export function renderEffect(effect: Effect): Float32Array {
  const samples = silence(effectSeconds(effect));
  for (const t of effect.tones) addTone(samples, t);
  return level(samples, effect.loud);
}
