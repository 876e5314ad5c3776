import { Component } from '#engine';
import type { Entry } from '#lobby/base/entries/entry';
import { EntryTile } from '#lobby/base/entries/entryTile';
import { keepAsking } from '#session/links/keepAsking';

/** The events of all these entries in one table. */
type EventsOf<Entries> = (
  Entries extends { hears(tile: EntryTile): infer Events }
    ? (events: Events) => void
    : never
) extends (events: infer All) => void
  ? All
  : never;

/** A part of the lobby with entries to its features. What an entry shows and does is its feature's concern. */
export abstract class LobbyPanel extends Component {
  protected abstract readonly isCollection: boolean;
  private tiles = new Map<Entry, EntryTile>();

  protected abstract entries(): readonly Entry[];

  override onLoad(): void {
    const tileOf = (entry: Entry) =>
      new EntryTile(entry, this.node.find(entry.name)!, this, this.isCollection);
    this.tiles = new Map(this.entries().map(entry => [entry, tileOf(entry)]));
  }

  override start(): void {
    for (const [entry, tile] of this.tiles) keepAsking(tile, () => entry.start?.(tile));
  }

  onEntryBtn(_touch: unknown, name: string): void {
    this.tile(name)?.tap();
  }

  protected tile(name: string): EntryTile | undefined {
    return [...this.tiles.values()].find(({ entry }) => entry.name === name);
  }

  /** What these entries hear. */
  protected eventsOf<One extends Entry>(entries: readonly One[]): EventsOf<One> {
    const tiles = entries.flatMap(entry => this.tiles.get(entry) ?? []);
    return Object.assign({}, ...tiles.map(tile => tile.entry.hears?.(tile)));
  }
}
