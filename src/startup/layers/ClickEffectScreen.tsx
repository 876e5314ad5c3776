import { type Puppet, part, Skeleton } from '#engine';
import { clickEffect } from './clickEffect';

const ripple: Puppet = {
  look: 'burst',
  size: [130, 130],
  animations: {
    animation1: { seconds: 0.5 },
    animation2: { seconds: 0.6 },
    animation3: { seconds: 0.7 },
  },
};

export default (
  <node name="clickEffect" component={clickEffect}>
    <node name="clickEffectAniNode" with={[part(Skeleton, { puppet: ripple })]} />
  </node>
);
