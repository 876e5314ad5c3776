import { type NodeProps, Skeleton, Sprite } from '#engine';
import { Text } from '#kit';
import { BUBBLE_SCALE, DEFAULT_BUBBLE, SeatSpeech, type Tail } from './SeatSpeech';

const SIDES = { left: 'Left', right: 'Right', up: 'Up' };

interface Props extends NodeProps {
  tail: Tail;
  /** Where the tail ends, if not at the head's upper or lower edge. */
  tip?: [x: number, y: number];
}

/** Lies on the middle of a head, in front of all else at the seat; bind it as `SeatSpeech`. */
export const Speech = ({ tail, tip, ...props }: Props) => {
  const up = tail === 'up' ? -1 : 1;
  return (
    <node name="speech" {...props} tags={{ tail }} component={SeatSpeech}>
      <Skeleton name="emotion" scale={0.9} at={[0, tail === 'up' ? -8 : 6]} active={false} />
      <node name="talkBg" at={tip ?? [0, up * 42]} active={false}>
        <Sprite
          name="talkTextBg"
          src={`hall:res/texture/public/gameTips/tips_prop_${DEFAULT_BUBBLE}_${SIDES[tail]}`}
          size={[160, 112]}
          scale={BUBBLE_SCALE}
          at={[0, up * 42]}
        />
        <Text name="talkText" fontSize={24} at={[0, up * 46]} />
      </node>
    </node>
  );
};
