import { fill } from '#kit';
import { perSeat } from '../../model/config/seats';
import { CardView2 } from './CardView2';
import { DealCard } from './DealCard';
import { takeHuPuppet } from './puppets';
import { TakeHu } from './TakeHu';

const Rows = ({ name }: { name: string }) => (
  <>
    {perSeat(view => (
      <node name={`${name}_${view}`} />
    ))}
  </>
);

export default (
  <node name="dealCard" component={DealCard} with={[fill]}>
    <node name="touchArea" with={[fill]} />
    <node name="cardView" component={CardView2}>
      <node name="wallCardPos" />
      <Rows name="outCardPos" />
      <Rows name="tanCardPos" />
      <Rows name="handCardPos" />
    </node>
    <TakeHu name="takeHu" puppet={takeHuPuppet} active={false} />
  </node>
);
