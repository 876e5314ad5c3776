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

/** All tunes and effects share the scale on D, so that they never clash. */
const D = 293.66;

/** The lobby: the lake at dusk. */
const lake: Tune = {
  key: D,
  beatsPerMinute: 66,
  parts: [
    {
      voice: 'pluck',
      loud: 1,
      seconds: 2.6,
      notes: `3 - 5 - 6 - 5 3  2 - - 3 5 - - -  1' - 6 - 5 - 6 5  3 - 2 - 1 - - -
              2 - 3 - 5 - 3 2  1 - - 2 3 - - -  5 - 6 1' 6 - 5 3  2 - 3 2 1 - - -`,
    },
    {
      voice: 'pluck',
      loud: 0.42,
      seconds: 2,
      notes: `1, 5, 1 5, 3 1 5, 1  5, 2 5 2 3 2 5, 2  6, 3 6 3 5 3 6, 3  5, 2 5 2 1, 5, 1 5,
              2, 6, 2 6, 5 2 6, 2  1, 5, 1 5, 3 1 5, 1  6, 3 6 3 5 3 6, 3  5, 2 5 2 1, 5, 1 5,`,
    },
    {
      voice: 'pipe',
      loud: 0.3,
      seconds: 4.6,
      notes: `1 - - - - - - -  5, - - - - - - -  6, - - - - - - -  5, - - - 1 - - -
              2 - - - - - - -  1 - - - - - - -  6, - - - - - - -  5, - - - 1 - - -`,
    },
  ],
};

/** The card table: awake, but in the background. */
const table: Tune = {
  key: D,
  beatsPerMinute: 92,
  parts: [
    {
      voice: 'wood',
      loud: 0.36,
      seconds: 0.5,
      notes: `1 5 3 5 1 5 3 5  2 6 5 6 2 6 5 6  1 5 3 5 1 5 3 5  6, 3 2 3 5, 2 1 2
              1 5 3 5 1 5 3 5  2 6 5 6 2 6 5 6  6, 3 2 3 6, 3 2 3  5, 2 1 2 1 5 3 5`,
    },
    {
      voice: 'pluck',
      loud: 0.9,
      seconds: 1.6,
      notes: `5 - - 6 1' - 6 5  6 - - 5 3 - - -  5 - 3 2 3 - 5 -  2 - - - . . . .
              3 - - 5 6 - 5 3  2 - - 3 5 - - -  1' - 6 5 6 - 5 3  2 - 3 - 1 - - -`,
    },
    {
      voice: 'pluck',
      loud: 0.5,
      seconds: 2.4,
      notes: `1, - - - 5, - - -  2, - - - 6, - - -  1, - - - 5, - - -  6, - - - 5, - - -
              1, - - - 5, - - -  2, - - - 6, - - -  6, - - - 3, - - -  5, - - - 1, - - -`,
    },
  ],
};

/** The tile table: an evening in the pavilion. */
const pavilion: Tune = {
  key: D,
  beatsPerMinute: 76,
  parts: [
    {
      voice: 'pipe',
      loud: 0.7,
      seconds: 1.5,
      notes: `6, - 1 - 2 - 3 -  5 - - 3 2 - - -  3 - 5 - 6 - 5 3  2 - - - . . . .
              1 - 2 - 3 - 5 -  6 - - 5 3 - - -  2 - 3 - 1 - 2 -  6, - - - . . . .`,
    },
    {
      voice: 'pluck',
      loud: 0.6,
      seconds: 2.2,
      notes: `6, 3 6 3 1 3 6 3  5, 2 5 2 3 2 5 2  1, 5, 1 5, 3 1 5, 1  2, 6, 2 6, 3 2 6, 2
              1, 5, 1 5, 3 1 5, 1  6, 3 6 3 5 3 6 3  5, 2 5 2 1, 5, 1 5,  6, 3 6 3 6, 3 6 3`,
    },
  ],
};

export const tunes = { lake, table, pavilion };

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
