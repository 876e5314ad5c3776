import { whenIdle } from '../later';
import { addEcho, addTone, level, RATE, silence, type Tone, type Voice } from './synth';

/**
 * Music in numbered notation: 1 2 3 5 6 are the five tones of the scale, with "'" behind them an octave higher and
 * with "," an octave lower. Every sign takes half a beat, "-" holds the tone and "." is silence.
 */
export interface Tune {
  /** Pitch of the tone 1. */
  key: number;
  beatsPerMinute: number;
  parts: { voice: Voice; loud: number; seconds: number; notes: string }[];
}

const steps: Record<string, number> = { 1: 0, 2: 2, 3: 4, 5: 7, 6: 9 };

const halfBeat = (tune: Tune): number => 30 / tune.beatsPerMinute;
const signsOf = (notes: string): string[] => notes.trim().split(/\s+/);

export const tuneSeconds = (tune: Tune): number => signsOf(tune.parts[0].notes).length * halfBeat(tune);

/**
 * Plays a tune once, in slices that let frames and answers go first. What still sounds at its end is laid over its
 * beginning, so that it repeats without a seam.
 */
export async function renderTune(tune: Tune): Promise<Float32Array> {
  const length = Math.round(tuneSeconds(tune) * RATE);
  const dry = silence(length / RATE + 4);
  for (const [i, tone] of tune.parts.flatMap(part => tonesOf(tune, part)).entries()) {
    addTone(dry, tone);
    if (i % 4 === 3) await new Promise<void>(whenIdle);
  }
  const whole = dry.slice();
  for (const seconds of [0.0297, 0.0371, 0.0411, 0.0437]) {
    await new Promise<void>(whenIdle);
    addEcho(whole, dry, seconds, 0.1);
  }
  for (let i = length; i < whole.length; i++) whole[i - length] += whole[i];
  return level(whole.slice(0, length), 0.28);
}

function tonesOf(tune: Tune, { voice, loud, seconds, notes }: Tune['parts'][number]): Tone[] {
  return signsOf(notes).flatMap((sign, i) => {
    const [, step, octave] = /^([12356])(['|,]?)$/.exec(sign) ?? [];
    if (!step) return [];
    const up = steps[step] / 12 + (octave === "'" ? 1 : octave === ',' ? -1 : 0);
    return [{ voice, loud, seconds, pitch: tune.key * 2 ** up, at: i * halfBeat(tune) }];
  });
}
