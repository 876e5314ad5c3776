import { fill } from '#kit';
import { OWN_SEAT, SEATS } from '../../model/table/Seating';
import { CardView } from './CardView';
import { HAND_PLACES, PLAY_PLACES } from './places';
import { SeatFrame } from './SeatFrame';

const Anchor = ({ name, x, y, scale }: { name: string; x: number; y: number; scale: number }) => (
  <node name={name} at={[x, y]} scale={scale} />
);

/** As large as the screen, since a tap on the felt lowers the cards. */
export const CardAnchors = () => (
  <node name="cardView" component={CardView} with={[fill]}>
    {[...SEATS].reverse().map(seat => (
      <SeatFrame seat={seat}>
        <Anchor name={`outCardsPosArr${seat}`} {...PLAY_PLACES.usual[seat]} />
        <Anchor name={`HandCardsPos${seat}`} {...HAND_PLACES[seat]} />
        {seat === OWN_SEAT && <Anchor name="teamHandCardsPos" {...HAND_PLACES[seat]} />}
      </SeatFrame>
    ))}
  </node>
);
