import { createHash } from 'node:crypto';
import { writeSync } from 'node:fs';

export interface Fault {
  /** The same each time that this fault happens. */
  what: string;
  details: string;
  /** The tap at which it was first seen, and what led up to it. */
  tap: number;
  trail: string[];
}

const TRAIL = 12;
const STDOUT = 1;

/** What happens in a sitting. */
export class Journal {
  taps = 0;
  readonly faults: Fault[] = [];
  private trail: string[] = [];
  private readonly hash = createHash('sha1');

  constructor(private readonly isTraced = false) {}

  /** Two sittings with the same course have the same one. */
  get fingerprint(): string {
    return this.hash.copy().digest('hex').slice(0, 8);
  }

  /** A line that begins with "<" is a reply that came as it should, and too common for a trail. */
  readonly note = (text: string): void => {
    this.hash.update(`${performance.now()} ${text}`);
    if (!text.startsWith('<')) this.trail = [...this.trail.slice(1 - TRAIL), `${this.taps} ${text}`];
    this.trace(text);
  };

  trace(text: string): void {
    if (this.isTraced) writeSync(STDOUT, `${this.taps} ${(performance.now() / 1000).toFixed(2)} ${text}\n`);
  }

  fault(what: string, details = ''): void {
    this.trace(`FAULT ${what} ${details}`);
    if (this.faults.some(fault => fault.what === what)) return;
    this.faults.push({ what, details, tap: this.taps, trail: this.trail });
  }
}
