import type { Tune } from '#engine/audio/tune';
import { D } from '#framework/sound/tones';

/** The lake at dusk. */
export const lake: Tune = {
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
