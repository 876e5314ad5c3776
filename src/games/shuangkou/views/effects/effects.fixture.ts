import { SEATS } from '../../model/table/Seating';
import { PLAY_PLACES } from '../cards/places';
import { SEAT_PLACES } from '../seats/places';
import { headSpots, playSpots } from '../spots';
import { fillTable } from '../table.fixture';

/** A table in mid-hand, with the places noted that the seats and the hands would note. Gives its undo. */
export function fillPlaces(): () => void {
  const undo = fillTable();
  for (const seat of SEATS) {
    const [x, y] = SEAT_PLACES[seat].head;
    headSpots.note(seat, { x, y });
    playSpots.note(seat, PLAY_PLACES.usual[seat]);
  }
  return undo;
}
