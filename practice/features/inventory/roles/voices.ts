import { MASCOT, WHITE_LADY } from '#lobby/features/inventory/roles/roleConfig';
import type { RoleVoices, WeightedLine } from '#lobby/features/inventory/roles/roleReplies';

const anyTime = (e: string, numbers: number[]): WeightedLine[] =>
  numbers.map(n => ({ t: 'n', p: '', s: 5, e, n }));

const greetings = Object.entries({ mn: 4, mo: 2, no: 3, ni: 4 }).map(([p, n]) => ({
  t: 't',
  p,
  s: 30,
  e: 'c',
  n,
}));
const welcomes = Object.entries({ sk: 1, gq: 25 }).map(([p, n]) => ({ t: 'g', p, s: 5, e: 'c', n }));
const silence = (s: number): WeightedLine => ({ t: 'e', p: '', s, e: '', n: 0 });

/** How likely each line is. After a game the roles keep quiet more often than at the login. */
export const voices: RoleVoices[] = [
  {
    id: MASCOT,
    loginScale: [...greetings, ...anyTime('c', [7, 9, 13]), ...welcomes, silence(2)],
    hall: [...anyTime('l', [1, 2, 3, 4, 5, 6, 7]), silence(25)],
  },
  {
    id: WHITE_LADY,
    loginScale: [...greetings, ...anyTime('h', [1, 3, 4]), ...welcomes, silence(2)],
    hall: [...anyTime('l', [1, 2, 3, 4, 5]), silence(20)],
  },
];
