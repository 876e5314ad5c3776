import { Edges, type Puppet, part, Skeleton } from '#engine';
import { art, fill } from '#kit';
import { FitInside } from '#kit/fitInside';
import { RoomCard, RoomFacts } from './RoomCard';
import { RoomItem } from './roomItem';

const tags = { spriteFrameTagBg: [art('tab-on'), art('badge')] };
const jump: Puppet = {
  look: 'figure',
  size: [256, 204],
  art: 'hall:res/texture/gameIcon/img_game_btn_42228',
  animations: { animation: { seconds: 3 } },
};

/** A young, a grown and a golden lotus. */
const pictures = [art('level-2'), art('level-4'), art('level-6')];

export default (
  <RoomCard name="roomItem" component={RoomItem} frames={tags}>
    {pictures.map((picture, i) => (
      <node name={`panel${i + 1}`} with={[fill]}>
        <RoomFacts no={i + 1} picture={picture} />
      </node>
    ))}
    <node name="panel4" with={[part(Edges, { left: 24, right: 24, top: 24, bottom: 24 })]}>
      <Skeleton puppet={jump} startAnimation="animation" size={[256, 204]} with={[part(FitInside)]} />
    </node>
  </RoomCard>
);
