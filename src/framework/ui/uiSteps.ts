import type { Node } from '#engine';
import type { Work } from './chain';
import { Chains } from './chains';
import { OpenUIs } from './openUIs';
import type { UIRecord } from './record';

/**
 * Operations on UIs that wait for each other. Each is a step of the current chain and gets the record of the UI that the
 * step before it was about. `async` begins a chain of its own; whatever is written without it joins the latest one,
 * whoever began that.
 */
export class UISteps extends OpenUIs {
  private readonly chains = new Chains<UIRecord>();

  async(id?: string | number): this {
    this.chains.use(id);
    return this;
  }

  cb(use: (record: UIRecord | null) => void): this {
    return this.step(record => void use(record));
  }

  delay(seconds: number, then?: () => void): this {
    return this.step(async () => {
      await wait(seconds);
      then?.();
    });
  }

  /** Holds the chain for a while. */
  reset(): this {
    return this.step(() => wait(5));
  }

  padding(): this {
    return this.step(() => {});
  }

  /** A plain timer; the chain goes on. */
  timeOut(seconds: number, fn: () => void): this {
    setTimeout(fn, seconds * 1000);
    return this;
  }

  protected step(work: Work<UIRecord>, skipped?: () => void): this {
    this.chains.add(work, skipped);
    return this;
  }

  /** A step that does nothing when its UI could not be loaded or is gone. */
  protected withNode(work: (node: Node, key: string) => void | Promise<void>): this {
    return this.step(record => {
      if (record?.newNode?.isValid) return work(record.newNode, record.name);
    });
  }
}

const wait = (seconds: number): Promise<void> => new Promise(done => setTimeout(done, seconds * 1000));
