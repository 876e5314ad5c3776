import type { TableKey } from '../monthConfig';

/** By `TableKey`: the days that cut the bar into equal parts. */
const STOPS = [
  [0, 3, 7],
  [0, 3, 7, 15, 30],
];

/** How far so many days reach on the bar, from 0 to 1. */
export function progressAt(card: TableKey, days: number): number {
  const stops = STOPS[card];
  const next = stops.findIndex(stop => days <= stop);
  if (next < 1) return 0;
  const share = (days - stops[next - 1]) / (stops[next] - stops[next - 1]);
  return (next - 1 + share) / (stops.length - 1);
}

/** Where the list of a period's days shows this one: 1 is its top, 0 its bottom. */
export const scrollPlaceOf = (day: number, days: number): number =>
  Math.max(0, 1 - (day + day / (days / 2) - 1) / days);
