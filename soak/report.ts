import type { Fault } from './Journal';
import type { Order } from './plan';

export interface Report {
  taps: number;
  faults: Fault[];
  fingerprint: string;
  /** Of the client's time; 0 where each life has one of its own. */
  seconds: number;
  /** Those that he saw to their end, by game. */
  hands: Record<string, number>;
  mishaps: Record<string, number>;
  /** Accounts, pages opened, killed and hidden, and the looks at the purse and at tables. */
  counts: Record<string, number>;
  /** The UIs that were shown, and all that there are. */
  reached: string[];
  uis: string[];
}

export const faultText = (order: Order, { what, details, tap, trail }: Fault): string =>
  [`${what}  (${wayTo(tap, order)})`, ...details.split('\n').slice(0, 12), ...trail].join('\n    ');

/** How to see it again. */
function wayTo(tap: number, { seed, taps, onTrips, onPurchases }: Order): string {
  if (onPurchases) return `--purchases --seed ${seed + tap - 1} --taps 1`;
  return `${onTrips ? '--trips ' : ''}--seed ${seed} --taps ${Math.min(tap, taps)}`;
}

export function summaryOf(reports: Report[]): string {
  const total = (of: (report: Report) => number) => reports.reduce((sum, report) => sum + of(report), 0);
  const totals = (of: (report: Report) => Record<string, number>) =>
    [...new Set(reports.flatMap(report => Object.keys(of(report))))]
      .map(key => `${key}: ${total(report => of(report)[key] ?? 0)}`)
      .join(', ');
  const shown = new Set(reports.flatMap(({ reached }) => reached));
  const uis = [...new Set(reports[0].uis)].sort();
  const [reached, missed] = [true, false].map(isShown => uis.filter(ui => shown.has(ui) === isShown));
  const seconds = total(r => r.seconds);
  const ofTaps = [
    `${total(r => r.taps)} taps in ${reports.length} sittings, ${Math.round(seconds / 360) / 10} hours`,
    `hands of ${totals(r => r.hands)}`,
    `replies ${totals(r => r.mishaps)}`,
    `reached ${reached.length}: ${reached.join(' ')}`,
    `never reached ${missed.length}: ${missed.join(' ')}`,
  ];
  const faults = new Set(reports.flatMap(report => report.faults.map(({ what }) => what)));
  return [...(seconds ? ofTaps : []), totals(r => r.counts), `faults: ${faults.size}`].join('\n');
}
