import { type Clip, ClipPlayer, type NodeProps, part } from '#engine';
import { Piece } from '#kit';

const turn: Clip = { seconds: 24, loops: true, motions: [{ of: 'rays', angle: { 0: 0, 100: -360 } }] };

/** Light that turns slowly behind something worth having. */
export const TurningRays = ({ width, ...props }: NodeProps & { width: number }) => (
  <node {...props} with={[part(ClipPlayer, { clips: { turn }, playOnLoad: true })]}>
    <Piece art="rays" size={[width, width]} />
  </node>
);
