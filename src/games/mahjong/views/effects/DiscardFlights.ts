import { type Node, tween } from '#engine';
import type { Tile } from '../../model/tiles/tiles';
import { CardMj, newTile } from '../tiles/CardMj';
import { LAYOUT } from '../tiles/layout';
import type { Place } from '../tiles/spots';
import { Underway } from './Underway';

const SHOWN_SCALE = 1.2;

/** Discards that are held up at their seat before they land in the river. */
export class DiscardFlights {
  private readonly underway = new Underway();
  /** What ends a flight, by the tile that lies hidden in the river meanwhile. */
  private readonly flights = new Map<Node, () => void>();

  constructor(private readonly parent: Node) {}

  fly(view: number, tile: Tile, inRiver: Node, from?: Place): void {
    const [x, y] = LAYOUT.calls[view];
    const start = from ?? { x, y, scale: LAYOUT.riverScale };
    const look = { pose: 'lie', tile, isWild: inRiver.getComponent(CardMj)?.look.isWild } as const;
    const clone = newTile(look, { at: [start.x, start.y], scale: start.scale });
    this.parent.addChild(clone);
    const flight = tween(clone)
      .to(0.1, { x, y, scale: SHOWN_SCALE }, 'quadOut')
      .delay(0.3)
      .to(0.1, { x: inRiver.x, y: inRiver.y, scale: inRiver.scale }, 'quadInOut');
    const end = this.underway.run(flight, () => {
      this.flights.delete(inRiver);
      if (inRiver.isValid) inRiver.active = true;
    });
    if (clone.isValid) this.flights.set(inRiver, end);
  }

  /** A claimed tile has left the river; the others fly on. */
  endClaimed(): void {
    for (const [inRiver, end] of this.flights) if (!inRiver.isValid) end();
  }

  land(): void {
    this.underway.finish();
  }
}
