import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import type { Order } from './plan';
import { faultText, type Report, summaryOf } from './report';
import { buildSitting, sit } from './sittings';

/** The most taps of one sitting, or trips. The next has the next seed, so a fault comes again within seconds. */
const SITTING = { taps: 5000, trips: 20, lives: 50 };

const { values: given } = parseArgs({
  options: {
    taps: { type: 'string', default: '100000' },
    seed: { type: 'string', default: '1' },
    tables: { type: 'boolean' },
    trips: { type: 'boolean' },
    purchases: { type: 'boolean' },
    wish: { type: 'string' },
    calm: { type: 'boolean' },
    processes: { type: 'string', default: '2' },
    trace: { type: 'boolean' },
  },
});

const orders: Order[] = [];
const most = given.purchases ? SITTING.lives : given.trips ? SITTING.trips : SITTING.taps;
for (let left = Number(given.taps); left > 0; left -= most)
  orders.push({
    // Each life has a seed of its own.
    seed: Number(given.seed) + orders.length * (given.purchases ? most : 1),
    taps: Math.min(left, most),
    atTables: given.tables,
    onTrips: given.trips,
    onPurchases: given.purchases,
    wish: given.wish,
    isCalm: given.calm,
    trace: given.trace,
  });

const folder = mkdtempSync(join(tmpdir(), 'soak-'));
process.on('exit', () => rmSync(folder, { recursive: true }));
await buildSitting(folder);

const reports: Report[] = [];
const told = new Set<string>();

/** The other sittings go on. */
function tellEnd({ message }: Error): void {
  console.log(message);
  told.add(message);
}

async function work(): Promise<void> {
  for (let order = orders.shift(); order; order = orders.shift()) {
    const report = await sit(folder, order).catch(tellEnd);
    if (!report) continue;
    reports.push(report);
    console.log(
      `seed ${order.seed}: ${report.taps} taps, ${report.faults.length} faults, ${report.fingerprint}`,
    );
    for (const fault of report.faults) {
      if (!told.has(fault.what)) console.log(faultText(order, fault));
      told.add(fault.what);
    }
  }
}

await Promise.all(Array.from({ length: Number(given.processes) }, work));
if (reports.length) console.log(summaryOf(reports));
process.exitCode = told.size ? 1 : 0;
