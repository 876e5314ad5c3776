import { calls, type NodeProps, Sprite } from '#engine';
import { Icon, Piece, RoundButton, Text } from '#kit';
import { moving } from '#lobby/base/offer/index';
import type { LevelPager } from './levelPager';

/** What a `LevelPager` binds. */
export const Pager = () => (
  <node at={[206, 250]}>
    <RoundButton name="leftBtn" icon="back" width={64} on={calls<LevelPager>('onLeftBtn')} at={[-186, 0]} />
    <Sprite name="pageCrest" size={[80, 80]} at={[-108, 2]} />
    <Text name="title" style="heading" fontSize={28} size={[210, 42]} at={[42, 0]} />
    <node scale={[-1, 1]} at={[186, 0]}>
      <RoundButton name="rightBtn" icon="back" width={64} on={calls<LevelPager>('onRightBtn')} />
    </node>
  </node>
);

/** Turns slowly behind a crest. */
export const Halo = (props: NodeProps) => (
  <Piece art="rays" size={[350, 350]} with={moving('turn')} {...props} />
);

export const Lock = (props: NodeProps) => <Icon name="mask" icon="lock" width={44} {...props} />;
