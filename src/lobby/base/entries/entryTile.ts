import { type Component, Label, type Node } from '#engine';
import { showCount } from '../screens/countDot';
import { Countdown } from '../screens/countdown';
import type { Entry } from './entry';
import { enter } from './way';

/** An entry as it stands in one lobby. It can follow controllers, in place of the same entry of an earlier lobby. */
export class EntryTile {
  readonly className: string;
  private countdown?: Countdown;
  private isOffered = false;

  constructor(
    readonly entry: Entry,
    private readonly node: Node,
    /** It keeps the time for the tile, whose own schedules would stand still while it is hidden. */
    readonly panel: Component,
    readonly isCollection: boolean,
  ) {
    this.className = `Entry_${entry.name}`;
  }

  /** False once its lobby is gone. What is shown then goes nowhere. */
  get isValid(): boolean {
    return this.node.isValid;
  }

  get hasDot(): boolean {
    return !!this.part(this.entry.dot)?.active;
  }

  tap(): void {
    const { opens } = this.entry;
    if (typeof opens === 'function') opens(this);
    else enter(opens);
  }

  show(isShown = true): void {
    if (this.isValid) this.node.active = isShown;
  }

  showDot(isShown: boolean): void {
    this.showPart(this.entry.dot, isShown);
  }

  showCount(count: number): void {
    const dot = this.part(this.entry.dot);
    if (dot) showCount(dot, count);
  }

  showBadge(isShown: boolean): void {
    this.showPart(this.entry.badge, isShown);
  }

  /** Without a text the plate goes. */
  showTime(text = ''): void {
    this.showPart(this.entry.time, !!text);
    const label = this.part(this.entry.time)?.getComponentInChildren(Label);
    if (label) label.text = text;
  }

  /** Starts a `Countdown` in place of the tile's earlier one. */
  countDown(seconds: number, tell: (left: number) => void, now = false): void {
    this.stopCountdown();
    if (!this.isValid) return;
    this.countdown = new Countdown(this.panel, tell);
    this.countdown.start(seconds, now);
  }

  stopCountdown(): void {
    this.countdown?.stop();
  }

  /** For a popup that is asked for once in a lobby, however often its reason comes up. */
  offerOnce(offer: () => void): void {
    if (this.isOffered) return;
    this.isOffered = true;
    offer();
  }

  private part(name?: string): Node | null {
    return name && this.isValid ? this.node.find(name) : null;
  }

  private showPart(name: string | undefined, isShown: boolean): void {
    const part = this.part(name);
    if (part) part.active = isShown;
  }
}
