import { Skeleton } from '#engine';
import { perSeat } from '../../model/config/seats';
import { CardAniBaseLayer } from './CardAniBaseLayer';
import { tanPuppet } from './puppets';

export default (
  <node name="cardAniBaseLayer" component={CardAniBaseLayer}>
    {perSeat(view => (
      <Skeleton name={`playerTanAni_${view}`} puppet={tanPuppet} active={false} />
    ))}
  </node>
);
