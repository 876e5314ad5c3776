import type { Effect } from '#engine/audio/effect';
import type { Tone } from '#engine/audio/synth';
import type { Tune } from '#engine/audio/tune';
import { A4, A5, D, E4, row, tone } from '#framework/sound/tones';

/** A card that slides over cloth and lands. */
const card = (at: number, loud = 1): Tone[] => [
  tone('air', 3200, at, 0.09, 1.4 * loud, 1500),
  tone('drum', 190, at + 0.035, 0.07, 0.35 * loud),
];

export const cardEffects = {
  deal: { loud: 0.5, tones: card(0) },
  shuffle: {
    loud: 0.4,
    tones: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9].flatMap(i => card(i * 0.075, 0.6 + (i % 3) * 0.2)),
  },
  sort: { loud: 0.35, tones: [0, 1, 2, 3].flatMap(i => card(i * 0.05, 0.7)) },
  pass: { loud: 0.3, tones: row('wood', [A4, E4], 0.09, 0.16) },
  bomb: {
    loud: 0.65,
    tones: [
      tone('drum', 120, 0, 0.8, 1, 42),
      tone('air', 900, 0, 0.7, 1.6, 160),
      tone('air', 3000, 0, 0.12, 0.8, 900),
    ],
  },
  whoosh: { loud: 0.35, tones: [tone('air', 700, 0, 0.45, 1, 2600), tone('bell', A5, 0.25, 0.6, 0.35)] },
} satisfies Record<string, Effect>;

/** Awake, but in the background. */
export const cardMusic: Tune = {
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
