import { Sprite } from '#engine';
import { fill } from '#kit';
import { RIGHT_SEAT } from '../../model/table/Seating';
import { CardAnchors } from '../cards/CardAnchors';
import { SeatFrame } from '../cards/SeatFrame';
import { DealCardLayer } from './DealCardLayer';
import { DoubledBombs } from './DoubledBombs';
import { HAND_ART } from './doubledPieces';

export default (
  <node name="dealCardLayer" component={DealCardLayer} with={[fill]}>
    <SeatFrame name="doubledBombs" seat={RIGHT_SEAT} component={DoubledBombs}>
      <Sprite
        name="doubleBombCardsNode"
        src={`${HAND_ART}frame-double`}
        size={[148, 104]}
        anchor={[1, 0.5]}
        at={[664, 198]}
        active={false}
      >
        <node name="dbCardsPosNode" />
      </Sprite>
    </SeatFrame>
    <CardAnchors />
  </node>
);
