import { Skeleton } from '#engine';
import { AniLayer } from './AniLayer';
import { HandEnd } from './HandEnd';
import { threeExposuresPuppet } from './puppets';

export default (
  <node name="aniLayer" component={AniLayer}>
    <node name="flyingTiles" />
    <Skeleton name="threeExposures" puppet={threeExposuresPuppet} active={false} />
    <Skeleton name="jokerFlip" active={false} />
    <node name="handEnd" component={HandEnd}>
      <Skeleton name="title" active={false} />
      <Skeleton name="lightning" active={false} />
      <Skeleton name="scores" active={false} />
    </node>
    <node name="flyingProps" />
  </node>
);
