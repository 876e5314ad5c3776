import type { Effect } from '#engine/audio/effect';
import type { Tone } from '#engine/audio/synth';
import type { Tune } from '#engine/audio/tune';
import { D, tone } from '#framework/sound/tones';

/** A tile that is set down on the table. */
const tile = (at: number, loud = 1): Tone[] => [
  tone('wood', 1250, at, 0.09, 0.8 * loud),
  tone('wood', 620, at + 0.004, 0.12, 0.6 * loud),
];

export const tileEffects = {
  tile: { loud: 0.55, tones: tile(0) },
  tiles: { loud: 0.4, tones: [0, 0.09, 0.16, 0.27].flatMap((at, i) => tile(at, 1 - i * 0.15)) },
  dice: { loud: 0.4, tones: [0, 0.1, 0.17, 0.3, 0.38, 0.52, 0.62].flatMap((at, i) => tile(at, 1 - i * 0.1)) },
} satisfies Record<string, Effect>;

/** An evening in the pavilion. */
export const tileMusic: Tune = {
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
