import { dayStart } from '../../practice/gateway/calendar';
import type { Journal } from '../Journal';
import { type Order, planOf } from '../plan';
import type { Report } from '../report';
import type { Time } from '../stage/time';
import { Life } from './Life';

/** How likely a life goes on over midnight, which then comes within so many seconds. */
const LATE = 0.1;
const MIDNIGHT_WITHIN = 90;

/** One life after the other, each with a seed, a device and servers of its own. */
export class Lives {
  private readonly counts: Record<string, number> = { lives: 0, 'with a fault': 0, wishes: 0 };

  constructor(
    _: unknown,
    private readonly time: Time,
    private readonly journal: Journal,
  ) {}

  async run(order: Order): Promise<Report> {
    const { journal, counts } = this;
    for (let seed = order.seed; journal.taps < order.taps; seed++) {
      journal.taps++;
      await this.live({ ...order, seed });
    }
    const { taps, faults, fingerprint } = journal;
    return { taps, faults, fingerprint, seconds: 0, hands: {}, mishaps: {}, counts, reached: [], uis: [] };
  }

  private async live(order: Order): Promise<void> {
    const { time, journal, counts } = this;
    const plan = planOf(order);
    Math.random = plan.luck.client;
    const isLate = plan.luck.line() < LATE;
    time.skipTo(isLate ? dayStart(plan.begin, 1) - plan.luck.line() * MIDNIGHT_WITHIN : plan.begin);
    const life = new Life(plan, time, journal, order);
    try {
      await life.run();
    } catch (error) {
      life.faults.push({ what: `ended: ${error}`, details: (error as Error).stack });
    }
    life.closePage();
    time.stop();
    counts.lives++;
    counts.wishes += life.wishes;
    if (life.faults.length) counts['with a fault']++;
    for (const { what, details } of life.faults) journal.fault(what, details);
    for (const what of new Set(life.faults.map(({ what }) => what))) counts[what] = (counts[what] ?? 0) + 1;
  }
}
