import { NotSaved, type Store } from './Store';

/** A payment is on the disk before anybody hears of it. One that can't be saved has not happened. */
export class Payments {
  private isAnswering = false;
  /** What is to be told of the payment under way. */
  private news?: (() => void)[];

  constructor(private readonly store: Store) {}

  /** Runs a request in which a player may pay. What it does after an `await` is saved a little later, like all else. */
  answer<Answer>(request: () => Answer, refusal: Answer): Answer {
    this.isAnswering = true;
    let told: (() => void)[] = [];
    try {
      const answer = request();
      if (this.news) {
        this.store.save();
        told = this.news;
      }
      return answer;
    } catch (error) {
      if (error instanceof NotSaved) return refusal;
      throw error;
    } finally {
      // What holds now is what the store has, with the payment or without it.
      if (this.news) this.store.forget();
      this.news = undefined;
      this.isAnswering = false;
      for (const tell of told) tell();
    }
  }

  /** Call it before anything is taken from a player, or given to him for his money. */
  begin(): void {
    if (this.news || !this.isAnswering) return;
    this.store.save();
    this.news = [];
  }

  tell(news: () => void): void {
    if (this.news) this.news.push(news);
    else news();
  }
}
