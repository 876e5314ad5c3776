import type { ScreenName } from '../screens/screenName';

/** The kinds of popups, those that go first before the others. */
export const PopupCategory = {
  /** Whatever no list of the server names. */
  NEED: 'popNeed',
  ACTIVITY: 'popActive',
  FUNCTION: 'popFunction',
  OTHER: 'popOther',
  AD: 'popAd',
} as const;
export type PopupCategory = (typeof PopupCategory)[keyof typeof PopupCategory];

const categories = Object.values(PopupCategory);
const { NEED } = PopupCategory;

/** Which popups wait during one stay in the lobby, and which of them is next. */
export class PopupQueue {
  /** By screen name. */
  private readonly listed = new Map<string, PopupCategory>();
  /** All that may open, in the order of the lists; then those that came without one. */
  private readonly order: string[] = [];
  private readonly waiting = new Set<ScreenName>();
  /** Each kind but "popNeed" is shown once. */
  private readonly served = new Set<PopupCategory>();

  /** `listOf` gives the server's list of screen names for a kind. */
  constructor(listOf: (category: PopupCategory) => readonly string[] | undefined) {
    for (const category of categories.filter(one => one !== NEED)) {
      for (const name of listOf(category) || []) {
        this.listed.set(name, category);
        this.order.push(name);
      }
    }
  }

  /** How many were shown that count. */
  get shownCount(): number {
    return this.served.size;
  }

  knows(name: string): boolean {
    return this.order.includes(name);
  }

  categoryOf(name: string): PopupCategory {
    return this.listed.get(name) ?? NEED;
  }

  add(name: ScreenName): void {
    this.waiting.add(name);
    if (!this.knows(name)) this.order.push(name);
  }

  remove(name: ScreenName): void {
    this.waiting.delete(name);
  }

  next(mayShow: (name: ScreenName) => boolean): ScreenName | undefined {
    const ready = [...this.waiting]
      .filter(mayShow)
      .sort((a, b) => this.order.indexOf(a) - this.order.indexOf(b));
    const open = categories.filter(category => !this.served.has(category));
    return open.flatMap(category => ready.filter(name => this.categoryOf(name) === category))[0];
  }

  markShown(name: ScreenName): void {
    this.waiting.delete(name);
    const category = this.categoryOf(name);
    if (category !== NEED) this.served.add(category);
  }
}
