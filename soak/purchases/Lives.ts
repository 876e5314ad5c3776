import type { Journal } from '../Journal';
import { type Order, planOf } from '../plan';
import type { Report } from '../report';
import type { Time } from '../stage/time';
import { Life } from './Life';

/** One short life after the other, each with its own servers, device and seed. */
export class Lives {
  constructor(
    _: unknown,
    private readonly time: Time,
    private readonly journal: Journal,
  ) {}

  private readonly counts: Record<string, number> = {};

  async run(order: Order): Promise<Report> {
    const { time, journal } = this;
    for (let life = 0; life < order.taps; life++) {
      journal.taps++;
      const plan = planOf({ ...order, seed: order.seed + life });
      Math.random = plan.luck.client;
      await time.pass(Math.max(0, plan.begin - time.exactly()));
      const one = new Life(plan, time, journal);
      const found = new Set<string>();
      one.blame = (what, details) => {
        journal.fault(what, details);
        found.add(what);
      };
      try {
        await one.run(process.env.WISH);
      } catch (error) {
        one.blame(`ended: ${error}`, (error as Error).stack ?? '');
      }
      for (const what of found) this.counts[what] = (this.counts[what] ?? 0) + 1;
      if (found.size) this.counts['bad lives'] = (this.counts['bad lives'] ?? 0) + 1;
      one.closePage();
      time.stop();
    }
    const { faults, fingerprint, taps } = journal;
    return {
      taps,
      faults,
      fingerprint,
      seconds: performance.now() / 1000,
      hands: {},
      mishaps: {},
      counts: this.counts,
      reached: [],
      uis: [],
    };
  }
}
