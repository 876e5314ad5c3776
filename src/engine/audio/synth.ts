/** Samples per second of everything that is made here. */
export const RATE = 32000;

export type Voice = 'pluck' | 'bell' | 'wood' | 'drum' | 'pipe' | 'air';

/** One sound of an instrument. */
export interface Tone {
  voice: Voice;
  /** Hertz; of air, the middle of the noise. */
  pitch: number;
  /** The pitch that it glides to. */
  to?: number;
  /** Second at which it begins. */
  at?: number;
  /** Time until it has died away. */
  seconds: number;
  loud?: number;
}

interface Instrument {
  /** Share of the time that the tone takes to swell. */
  attack: number;
  /** Multiples of the pitch, with their loudness and their share of the tone's time. */
  partials: [multiple: number, loud: number, share: number][];
}

const instruments: Record<Exclude<Voice, 'air'>, Instrument> = {
  pluck: {
    attack: 0.003,
    partials: [
      [1, 1, 1],
      [2, 0.45, 0.7],
      [3, 0.25, 0.45],
      [4, 0.12, 0.3],
      [5, 0.07, 0.2],
    ],
  },
  bell: {
    attack: 0.003,
    partials: [
      [1, 1, 1],
      [2.01, 0.3, 0.6],
      [3.02, 0.18, 0.35],
      [5.4, 0.06, 0.15],
    ],
  },
  wood: {
    attack: 0.01,
    partials: [
      [1, 1, 1],
      [3.9, 0.22, 0.35],
      [9.2, 0.05, 0.15],
    ],
  },
  drum: {
    attack: 0.01,
    partials: [
      [1, 1, 1],
      [1.6, 0.4, 0.4],
      [2.3, 0.15, 0.2],
    ],
  },
  pipe: {
    attack: 0.2,
    partials: [
      [1, 1, 1],
      [2, 0.14, 0.8],
      [3, 0.06, 0.6],
    ],
  },
};

/** A tone falls by 60 decibels within its time. */
const FALL = Math.log(1000);

export const silence = (seconds: number): Float32Array => new Float32Array(Math.ceil(seconds * RATE));

export function addTone(out: Float32Array, tone: Tone): void {
  if (tone.voice === 'air') addAir(out, tone);
  else addPartials(out, tone, instruments[tone.voice]);
}

/** Each partial is a pointer that turns and shrinks from sample to sample, which needs no sine in the loop. */
function addPartials(out: Float32Array, tone: Tone, { attack, partials }: Instrument): void {
  const { pitch, to = pitch, at = 0, seconds, loud = 1 } = tone;
  const start = Math.round(at * RATE);
  const swell = Math.max(1, attack * seconds * RATE);
  for (const [multiple, share, time] of partials) {
    const samples = Math.min(out.length - start, Math.floor(seconds * time * RATE));
    const turn = (2 * Math.PI * pitch * multiple) / RATE;
    if (turn > 2.6) continue;
    const glide = (2 * Math.PI * (to - pitch) * multiple) / RATE / samples;
    const fall = Math.exp(-FALL / (seconds * time * RATE));
    const glideX = Math.cos(glide);
    const glideY = Math.sin(glide);
    let turnX = fall * Math.cos(turn);
    let turnY = fall * Math.sin(turn);
    let x = loud * share;
    let y = 0;
    for (let i = 0; i < samples; i++) {
      out[start + i] += i < swell ? (y * i) / swell : y;
      const nextX = x * turnX - y * turnY;
      y = x * turnY + y * turnX;
      x = nextX;
      if (glide) {
        const bent = turnX * glideX - turnY * glideY;
        turnY = turnX * glideY + turnY * glideX;
        turnX = bent;
      }
    }
  }
}

/** Noise around a pitch: cards that slide, wind, a breath. */
function addAir(out: Float32Array, { pitch, to = pitch, at = 0, seconds, loud = 1 }: Tone): void {
  const start = Math.round(at * RATE);
  const samples = Math.min(out.length - start, Math.floor(seconds * RATE));
  let seed = 1 + Math.round(pitch + at * 1000);
  let low = 0;
  let band = 0;
  for (let i = 0; i < samples; i++) {
    const way = i / samples;
    seed = (seed * 16807) % 2147483647;
    const noise = seed / 1073741823.5 - 1;
    const tune = 2 * Math.sin((Math.PI * (pitch + (to - pitch) * way)) / RATE);
    low += tune * band;
    band += tune * (noise - low - 0.9 * band);
    out[start + i] += loud * band * Math.min(1, way * 8) * (1 - way) ** 2;
  }
}

/** One echo of a room: a loop whose answers fall and grow duller. Several of different length make the room. */
export function addEcho(samples: Float32Array, dry: Float32Array, seconds: number, wet: number): void {
  const loop = new Float32Array(Math.round(seconds * RATE));
  let dull = 0;
  for (let i = 0, at = 0; i < dry.length; i++, at = at + 1 < loop.length ? at + 1 : 0) {
    dull += 0.6 * (loop[at] - dull);
    samples[i] += wet * loop[at];
    loop[at] = dry[i] + 0.74 * dull;
  }
}

/** Brings the loudest sample to a level. */
export function level(samples: Float32Array, loudest: number): Float32Array {
  let peak = 0;
  for (const s of samples) peak = Math.max(peak, Math.abs(s));
  if (peak > 0) for (let i = 0; i < samples.length; i++) samples[i] *= loudest / peak;
  return samples;
}
