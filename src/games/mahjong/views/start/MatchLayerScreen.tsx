import { Skeleton } from '#engine';
import { Layer, Text } from '#kit';
import { LAYOUT } from '../tiles/layout';
import { MatchLayer } from './MatchLayer';
import { matchPuppet } from './puppets';

export default (
  <Layer name="matchLayer" dim={0.45} component={MatchLayer}>
    <Skeleton name="matchAniNode" at={LAYOUT.compass} puppet={matchPuppet} startAnimation="animation" />
    <Text style="scene" text="正在匹配牌友…" fontSize={30} at={[0, -150]} />
  </Layer>
);
