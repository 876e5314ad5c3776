import { Component, engineEvents } from '#engine';
import type { PlayerData } from '../../model/table/PlayerData';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';

/** A view that the table has once for each seat. All four hear the same events, and each takes those of its own seat. */
export abstract class SeatView extends Component {
  /** Tells the model where things are, for whatever flies there. */
  protected abstract notePlaces(): void;

  get seat(): number {
    return this.node.tags.seat;
  }

  protected get isOwn(): boolean {
    return this.seat === OWN_SEAT;
  }

  protected get player(): PlayerData {
    return TableData.getPlayerByLocalSeat(this.seat);
  }

  onEnable(): void {
    engineEvents.on('resize', this.notePlaces, this);
    // By the next frame all that holds the seat has found its place.
    this.scheduleOnce(this.notePlaces);
  }

  onDisable(): void {
    engineEvents.off('resize', this.notePlaces, this);
  }

  /** The handler of an event that names a seat first. */
  protected mine<Rest extends unknown[]>(
    handle: (...rest: Rest) => void,
  ): (seat: number, ...rest: Rest) => void {
    return (seat, ...rest) => {
      if (seat === this.seat) handle(...rest);
    };
  }
}
