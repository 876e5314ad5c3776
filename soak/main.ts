/*
 * Runs one sitting from the JSON order in its first argument: the order becomes a plan, which sets
 * the clock and the client's chance, and the report goes to the parent process.
 */
import { format } from 'node:util';
import { Journal } from './Journal';
import { type Order, planOf } from './plan';
import { Time } from './stage/time';
import { watchErrors } from './watchErrors';

// The process of one sitting. Time and chance must stand before anything else loads.
const order: Order = JSON.parse(process.argv[2]);
const plan = planOf(order);
const journal = new Journal(order.trace);
const time = new Time(plan.begin);
Math.random = plan.luck.client;
// Whoever began the sitting was killed.
process.on('disconnect', () => process.exit());
watchErrors(
  error => journal.fault(`thrown: ${error}`, (error as Error)?.stack),
  (...values) => order.trace && journal.trace(`  ${format(...values)}`),
);

try {
  const { Sitting } = await import('./Sitting');
  const { Trips } = await import('./Trips');
  const { Lives } = await import('./purchases/Lives');
  // Purchases win when an order asks for both purchases and trips.
  const Play = order.onPurchases ? Lives : order.onTrips ? Trips : Sitting;
  const report = await new Play(plan, time, journal).run(order);
  // Exits in the callback, since leaving sooner could lose the report.
  process.send!(report, () => process.exit());
} catch (error) {
  process.stderr.write(format(error), () => process.exit(1));
}
