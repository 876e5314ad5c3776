import { type ChildProcess, type SpawnOptions, spawn } from 'node:child_process';
import { LONGEST_WAIT } from '../patience';
import type { Touchable } from '../tap';

/** What a browser's own protocol has to offer. */
export interface Driver {
  /** Answers the text that an expression of the page promises. */
  read(expression: string): Promise<string>;
  click(x: number, y: number): Promise<void>;
  close(): Promise<void>;
}

/** A page in a browser that the test library can't drive. */
export class DrivenPage implements Touchable {
  readonly mouse = { click: (x: number, y: number) => this.driver.click(Math.round(x), Math.round(y)) };

  constructor(private readonly driver: Driver) {}

  async evaluate<T, A>(look: (argument: A) => T | Promise<T>, argument: A): Promise<T> {
    const seen = `Promise.resolve((${look})(${JSON.stringify(argument)}))`;
    return JSON.parse(await this.driver.read(`${seen}.then(seen => JSON.stringify(seen ?? null))`));
  }

  async waitFor<A>(isSo: (argument: A) => unknown, argument: A): Promise<void> {
    const end = Date.now() + LONGEST_WAIT;
    while (!(await this.evaluate(isSo, argument)))
      if (Date.now() > end) throw new Error(`not seen: ${isSo} of ${JSON.stringify(argument)}`);
  }

  close(): Promise<void> {
    return this.driver.close();
  }
}

const running = new Set<ChildProcess>();

/** Starts a program whose children end with it. */
export function startProgram(program: string, args: string[], options: SpawnOptions = {}): ChildProcess {
  const started = spawn(program, args, { stdio: ['ignore', 'ignore', 'pipe'], detached: true, ...options });
  running.add(started);
  started.once('exit', () => running.delete(started));
  return started;
}

export async function endProgram(program: ChildProcess): Promise<void> {
  if (!running.has(program)) return;
  const ended = new Promise(done => program.once('exit', done));
  process.kill(-program.pid!, 'SIGTERM');
  await ended;
}

/** Also those whose browser has never come to its page. */
export const endPrograms = () => Promise.all([...running].map(endProgram));
