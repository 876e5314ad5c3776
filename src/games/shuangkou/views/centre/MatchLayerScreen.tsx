import { Skeleton } from '#engine';
import { Text } from '#kit';
import { MatchLayer } from './MatchLayer';
import { Notice } from './Notice';
import { matching } from './puppets';

export default (
  <node name="matchLayer" component={MatchLayer}>
    <Skeleton name="matchAniNode" puppet={matching} startAnimation="animation" scale={0.85} at={[0, 86]} />
    <Notice at={[0, -126]} width={560}>
      <Text style="lightStrong" text="正在寻找牌友…" />
    </Notice>
  </node>
);
