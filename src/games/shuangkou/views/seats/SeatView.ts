import { Component } from '#engine';
import type { PlayerData } from '../../model/table/PlayerData';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';

/** A view that the table has once for each seat. All four hear the same events, and each takes those of its own seat. */
export abstract class SeatView extends Component {
  get seat(): number {
    return this.node.tags.seat;
  }

  protected get isOwn(): boolean {
    return this.seat === OWN_SEAT;
  }

  protected get player(): PlayerData {
    return TableData.getPlayerByLocalSeat(this.seat);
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
