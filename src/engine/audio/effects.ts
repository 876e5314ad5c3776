/*
 * Describes short sounds as lists of tones and turns them into samples. Small helpers build the
 * tones with their start times, and the table of effects is put together from them once, when the
 * module loads. The name of a sound leads through a list of patterns to an entry of that table,
 * whose tones are then mixed and levelled. The loudness of a tone only weighs it against the
 * others of its effect; how loud the result is comes from the effect itself.
 */
import { addTone, level, silence, type Tone, type Voice } from './synth';

export interface Effect {
  tones: Tone[];
  /** The loudest moment, 0 to 1. */
  loud: number;
}

/**
 * Without a value for "to" the tone ends on the pitch it began with. The loudness may go above 1,
 * as the 1.4 in a card's air does, because the whole effect is levelled afterwards.
 */
const tone = (voice: Voice, pitch: number, at: number, seconds: number, loud = 1, to = pitch): Tone => ({
  voice,
  pitch,
  to,
  at,
  seconds,
  loud,
});

/** The same sound several times, each a little later and at the next of some pitches. */
const row = (voice: Voice, pitches: number[], gap: number, seconds: number, loud = 1, start = 0): Tone[] =>
  pitches.map((pitch, i) => tone(voice, pitch, start + i * gap, seconds, loud));

/** A card that slides over cloth and lands. */
const card = (at: number, loud = 1): Tone[] => [
  tone('air', 3200, at, 0.09, 1.4 * loud, 1500),
  tone('drum', 190, at + 0.035, 0.07, 0.35 * loud),
];

/** A tile that is set down on the table. */
const tile = (at: number, loud = 1): Tone[] => [
  tone('wood', 1250, at, 0.09, 0.8 * loud),
  tone('wood', 620, at + 0.004, 0.12, 0.6 * loud),
];

// The five tones of the music's scale; F is sharp.
const [D4, E4, A4, D5, E5, F5, A5, B5, D6, E6, F6, A6] = [
  293.7, 329.6, 440, 587.3, 659.3, 740, 880, 987.8, 1174.7, 1318.5, 1480, 1760,
];

/**
 * Times are seconds from the start of the effect. In "shuffle" ten cards follow each other by
 * 0.075 s with loudness 0.6, 0.8, 1 and again from 0.6; the last begins at 0.675. In "win" a gap
 * of 0 makes the three bells one chord, which ends at 0.62 + 1.5 = 2.12 s, the longest effect
 * here; the test allows less than 2.5 s. The check with "satisfies" keeps the exact keys, on which
 * the type of the pattern list rests.
 */
export const effects = {
  click: { loud: 0.45, tones: [tone('wood', 880, 0, 0.07), tone('wood', 1320, 0.012, 0.06, 0.4)] },
  back: { loud: 0.45, tones: [tone('wood', 880, 0, 0.07), tone('wood', 660, 0.05, 0.09, 0.8)] },
  pick: { loud: 0.35, tones: [tone('wood', 1175, 0, 0.06)] },
  deal: { loud: 0.5, tones: card(0) },
  shuffle: {
    loud: 0.4,
    tones: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9].flatMap(i => card(i * 0.075, 0.6 + (i % 3) * 0.2)),
  },
  sort: { loud: 0.35, tones: [0, 1, 2, 3].flatMap(i => card(i * 0.05, 0.7)) },
  tile: { loud: 0.55, tones: tile(0) },
  tiles: { loud: 0.4, tones: [0, 0.09, 0.16, 0.27].flatMap((at, i) => tile(at, 1 - i * 0.15)) },
  dice: { loud: 0.4, tones: [0, 0.1, 0.17, 0.3, 0.38, 0.52, 0.62].flatMap((at, i) => tile(at, 1 - i * 0.1)) },
  pass: { loud: 0.3, tones: row('wood', [A4, E4], 0.09, 0.16) },
  tick: { loud: 0.35, tones: [tone('wood', 1568, 0, 0.06), tone('wood', 1175, 0.13, 0.07, 0.7)] },
  alarm: { loud: 0.45, tones: row('bell', [A5, E6, A5, E6], 0.14, 0.35) },
  coins: {
    loud: 0.4,
    tones: [
      ...row('bell', [D6, F6, E6, A6, F6, A6, E6, A6], 0.055, 0.4, 0.7),
      tone('bell', D6 * 2, 0.46, 0.7, 0.5),
    ],
  },
  award: {
    loud: 0.45,
    tones: [...row('pluck', [D5, F5, A5], 0.09, 0.9), ...row('bell', [D6, F6], 0.09, 1, 0.6, 0.27)],
  },
  win: {
    loud: 0.5,
    tones: [
      ...row('pluck', [D4, A4, D5, F5, A5, D6], 0.1, 1.2),
      ...row('bell', [F5, A5, D6], 0, 1.5, 0.5, 0.62),
      tone('drum', 110, 0.6, 0.4, 0.6),
    ],
  },
  lose: { loud: 0.4, tones: [...row('pluck', [A4, E4, D4], 0.22, 1.1), tone('pipe', D4 / 2, 0.44, 1, 0.4)] },
  bomb: {
    loud: 0.65,
    tones: [
      tone('drum', 120, 0, 0.8, 1, 42),
      tone('air', 900, 0, 0.7, 1.6, 160),
      tone('air', 3000, 0, 0.12, 0.8, 900),
    ],
  },
  whoosh: { loud: 0.35, tones: [tone('air', 700, 0, 0.45, 1, 2600), tone('bell', A5, 0.25, 0.6, 0.35)] },
  start: {
    loud: 0.45,
    tones: [tone('drum', 98, 0, 0.5, 0.8), ...row('pluck', [D4, A4, D5], 0.07, 1.3, 0.9, 0.03)],
  },
  shake: { loud: 0.4, tones: row('wood', [D5, A5, E5, B5, D5, A5, E5, B5], 0.085, 0.1) },
  sweet: { loud: 0.4, tones: row('bell', [A5, D6, F6], 0.1, 0.8) },
  pour: {
    loud: 0.35,
    tones: [...row('pipe', [500, 620, 760, 900], 0.07, 0.12, 0.8), tone('bell', A6, 0.36, 0.5, 0.5)],
  },
  splat: { loud: 0.45, tones: [tone('air', 1400, 0, 0.22, 1.3, 300), tone('drum', 160, 0, 0.16, 0.7, 80)] },
  note: { loud: 0.35, tones: [tone('bell', D6, 0, 0.5)] },
} satisfies Record<string, Effect>;

/** The first pattern that fits the name of a sound says how it is made. */
const byName: [pattern: RegExp, effect: keyof typeof effects][] = [
  [/bomb|zhadan/, 'bomb'],
  [/button|btn|click/, 'click'],
  [/back|close/, 'back'],
  [/fapai|shuffle/, 'shuffle'],
  [/lipai/, 'sort'],
  [/liangpai|put|deal/, 'deal'],
  [/selectcard|choose/, 'pick'],
  [/take_first/, 'tiles'],
  [/play_mah/, 'tile'],
  [/chip|dice/, 'dice'],
  [/cancel|pass/, 'pass'],
  [/clock|tick/, 'tick'],
  [/alarm|warn/, 'alarm'],
  [/shake|luckybox_hd/, 'shake'],
  [/gold|coin/, 'coins'],
  [/award|bigwin/, 'award'],
  [/lose|hu_0x/, 'lose'],
  [/win|hu_\dx|touyou/, 'win'],
  [/start|parnter|partner/, 'start'],
  [/heart|rose/, 'sweet'],
  [/tea/, 'pour'],
  [/tomato/, 'splat'],
  [/effect|eff$/, 'whoosh'],
];

/**
 * The order of the patterns decides, since several can fit: "bigwin" gives "award" before the
 * pattern for "win" is tried, "hu_0x" gives "lose" although "win" takes any digit there, and
 * "tpmj_effect_hu_1x" gives "win" rather than "whoosh". A name that fits none gets "note".
 */
export const effectFor = (name: string): Effect =>
  effects[byName.find(([pattern]) => pattern.test(name))?.[1] ?? 'note'];

/** Two notes that call, where no voice can speak. */
export const voiceCall = (woman: boolean): Effect => ({
  loud: 0.35,
  tones: row('pipe', woman ? [A4, D5] : [D4, A4 / 2], 0.13, 0.24),
});

/**
 * The latest end counts, not the sum. For "coins" the row ends at 0.385 + 0.4 = 0.785 s and the
 * single bell at 0.46 + 0.7 = 1.16 s, so the answer is 1.16. There must be at least one tone, as
 * the maximum of nothing is -Infinity.
 */
export const effectSeconds = ({ tones }: Effect): number =>
  Math.max(...tones.map(t => (t.at ?? 0) + t.seconds));

export function renderEffect(effect: Effect): Float32Array {
  const samples = silence(effectSeconds(effect));
  for (const t of effect.tones) addTone(samples, t);
  // Levelling comes last because tones overlap, and only their sum shows the real peak.
  return level(samples, effect.loud);
}
