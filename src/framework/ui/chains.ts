import { Chain, type Work } from './chain';

/** The chains by id. Steps join the current one, whoever adds them. */
export class Chains<T> {
  id = 'def';
  private current = new Chain<T>();
  readonly chains = new Map([[this.id, this.current]]);
  private readonly unnamed = new Set<string>();

  add(work: Work<T>, skipped?: () => void): void {
    this.current.add(work, skipped);
  }

  /** Switches to the chain with this id, or to a new one of its own. */
  use(id?: string | number): void {
    this.id = id === undefined ? `${Date.now()}${String(Math.random()).slice(2)}` : String(id);
    this.current = this.chains.get(this.id) ?? new Chain<T>();
    this.forgetIdle();
    this.chains.set(this.id, this.current);
    if (id === undefined) this.unnamed.add(this.id);
  }

  /** Nobody comes back to a chain without a name, and every tap makes some. */
  private forgetIdle(): void {
    for (const id of this.unnamed) {
      if (!this.chains.get(id)?.idle) continue;
      this.chains.delete(id);
      this.unnamed.delete(id);
    }
  }
}
