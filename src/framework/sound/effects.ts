import type { Effect } from '#engine/audio/effect';
import { A4, A5, D4, D5, D6, E4, F5, F6, row, tone } from './tones';

/** What is heard in the lobby and at every table. */
export const effects = {
  click: { loud: 0.45, tones: [tone('wood', 880, 0, 0.07), tone('wood', 1320, 0.012, 0.06, 0.4)] },
  pick: { loud: 0.35, tones: [tone('wood', 1175, 0, 0.06)] },
  tick: { loud: 0.35, tones: [tone('wood', 1568, 0, 0.06), tone('wood', 1175, 0.13, 0.07, 0.7)] },
  start: {
    loud: 0.45,
    tones: [tone('drum', 98, 0, 0.5, 0.8), ...row('pluck', [D4, A4, D5], 0.07, 1.3, 0.9, 0.03)],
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
} satisfies Record<string, Effect>;
