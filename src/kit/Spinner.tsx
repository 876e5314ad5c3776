/*
 * Plays one endless clip over a still frame; the clip finds "orbit" and "lotus" by node name, so
 * names and motions must change together.
 */
import { type Clip, ClipPlayer, type NodeProps, part } from '#engine';
import { Icon, Piece } from './Piece';

/**
 * Both motions end as they began, at a full turn and at scale 1, so the loop shows no jump.
 */
const turn: Clip = {
  seconds: 1.6,
  loops: true,
  motions: [
    { of: 'orbit', angle: { 0: 0, 100: -360 } },
    { of: 'lotus', scale: { 0: 1, 50: [1.08, 'sineInOut'], 100: [1, 'sineInOut'] } },
  ],
};

interface Props extends NodeProps {
  width?: number;
}

/** Something is on its way: a star runs around a lotus. */
export const Spinner = ({ width = 112, ...props }: Props) => (
  <node
    {...props}
    size={[width, width]}
    with={[part(ClipPlayer, { clips: { turn }, playOnLoad: true }), ...(props.with ?? [])]}
  >
    <Piece art="level-4" name="lotus" size={[width * 0.72, width * 0.72]} />
    <Piece art="head-frame" size={[width, width]} />
    <node name="orbit">
      <Icon icon="star" width={width * 0.26} at={[0, width * 0.44]} />
    </node>
  </node>
);
