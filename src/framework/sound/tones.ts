import type { Tone, Voice } from '#engine/audio/synth';

/** All music and effects share the five tones of the scale on D, so that they never clash. */
export const D = 293.66;
// F is sharp.
export const [D4, E4, A4, D5, E5, F5, A5, B5, D6, F6] = [
  293.7, 329.6, 440, 587.3, 659.3, 740, 880, 987.8, 1174.7, 1480,
];

export const tone = (
  voice: Voice,
  pitch: number,
  at: number,
  seconds: number,
  loud = 1,
  to = pitch,
): Tone => ({ voice, pitch, to, at, seconds, loud });

/** The same sound several times, each a little later and at the next of some pitches. */
export const row = (
  voice: Voice,
  pitches: number[],
  gap: number,
  seconds: number,
  loud = 1,
  start = 0,
): Tone[] => pitches.map((pitch, i) => tone(voice, pitch, start + i * gap, seconds, loud));
