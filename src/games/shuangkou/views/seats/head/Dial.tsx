import { type NodeProps, Sprite } from '#engine';
import { Text } from '#kit';
import { seatArt } from '../../tableArt';

/** The face lies 1 below the middle of its picture, whose shadow falls downwards. */
export const Dial = (props: NodeProps) => (
  <node {...props}>
    <node name="dial" active={false}>
      <node name="beat">
        <Sprite name="face" src={seatArt('clock')} size={[92, 98]} at={[0, 1]} />
        <Sprite name="timerCircle" src={seatArt('clock-arc')} size={[80, 80]} fill="radial" />
        <Text name="timer" style="strong" fontSize={36} size={[56, 48]} />
      </node>
    </node>
  </node>
);
