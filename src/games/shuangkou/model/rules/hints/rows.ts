import { CardPower, type Cards } from '../cardCode';
import type { CardRules } from '../cardRules';
import { type Play, shortestRun, typeOf } from '../cardType';

/** The ranks that a run of singles, pairs or triples can have. */
export const RUN_RANKS = Array.from({ length: 12 }, (_, i) => CardPower.CP_3 + i);

/** The unbroken stretches of groups with `size` cards that are long enough to be runs. */
export function runsAmong(groups: Cards[], size: number, rules: CardRules): Play[] {
  const rows: Cards[][] = [[]];
  for (const group of groups) {
    if (group.length === size) rows.at(-1)!.push(group);
    else rows.push([]);
  }
  return rows
    .filter(row => row.length >= shortestRun(size, rules))
    .map(row => ({ cards: row.flat(), type: typeOf(size, row.length) }));
}
