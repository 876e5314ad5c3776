import { fill } from '#kit';
import { SEATS } from '../../model/table/Seating';
import { Counter } from '../counter/Counter';
import { PlayerLayer } from './PlayerLayer';
import { Seat } from './SeatParts';

export default (
  <node name="playerLayer" with={[fill]} component={PlayerLayer}>
    {SEATS.map(seat => (
      <Seat seat={seat} />
    ))}
    <Counter />
  </node>
);
