import { CardPower, type Cards, FACES, faceOf, rankOf } from '../cardCode';
import { type CardRules, isCanContinueBoom, isStrict } from '../cardRules';
import { BOMB_SIZE, type Play, shortestRun, typeOf } from '../cardType';
import type { Search } from './Search';

const { CP_3, CP_Q, CP_2 } = CardPower;

type Run = Cards[];

/** Ranks beyond the two begin again at the three. */
const onCircle = (position: number): number => (position > CP_2 ? position - FACES : position);

/**
 * The runs of bombs, each as long as it can be from its start. With `mayFill` the wilds make bombs of smaller
 * groups; a run that leaves wilds over is listed later, once without them and once with them spread over it.
 */
export function bombRuns({ split, rules }: Search, wilds: Cards, mayFill: boolean): Play[] {
  if (!isCanContinueBoom(rules)) return [];
  const found: Run[] = [];
  const lengths = new Map<number, number>();
  for (let first: number = CP_3; first <= CP_2; first++) {
    const deferred: Run[] = [];
    // A scan goes round the circle up to the queen; after each run it skips the rank that ended it.
    for (let at = first; at <= CP_Q + FACES; at += lengths.get(onCircle(at))! + 1) {
      if (lengths.has(onCircle(at))) continue;
      const free = [...wilds];
      const run = runFrom(split.cardList, onCircle(at), mayFill ? free : []);
      // It is found whole by the scan that begins at it or before it.
      if (at + run.length > CP_Q + FACES) break;
      lengths.set(onCircle(at), run.length);
      if (run.length < 2) continue;
      if (free.length === 0) found.push(run);
      else deferred.push([...run].sort(bySize), spreadOver(run, free));
    }
    found.push(...deferred.sort(bySize));
  }
  return found.filter(run => run.length >= shortestRun(smallest(run), rules)).map(run => asPlay(run, rules));
}

const bySize = (a: { length: number }, b: { length: number }): number => a.length - b.length;

const smallest = (run: Run): number => Math.min(...run.map(group => group.length));

/** Takes the wilds that it uses out of `free`. */
function runFrom(cardList: Cards[], start: number, free: number[]): Run {
  const run: Run = [];
  while (run.length < FACES) {
    const own = cardList[onCircle(start + run.length)];
    if (own.length + free.length < BOMB_SIZE) break;
    run.push(own.length >= BOMB_SIZE ? own : [...own, ...free.splice(0, BOMB_SIZE - own.length)]);
  }
  return run;
}

/** Each wild goes to the smallest group; of equal ones to the highest, where a two counts as low. */
function spreadOver(run: Run, wilds: Cards): Run {
  const height = run.some(([card]) => rankOf(card) === CP_2) ? faceOf : rankOf;
  const groups = run.map(group => [...group]);
  for (const wild of wilds) {
    groups.sort((a, b) => bySize(a, b) || height(b[0]) - height(a[0]))[0].push(wild);
  }
  return groups.sort((a, b) => rankOf(a[0]) - rankOf(b[0]));
}

function asPlay(run: Run, rules: CardRules): Play {
  const size = smallest(run);
  const cards: number[] = [];
  for (const group of run) cards.push(...(isStrict(rules) ? group.slice(0, size).reverse() : group));
  return { cards, type: typeOf(size, run.length) };
}
