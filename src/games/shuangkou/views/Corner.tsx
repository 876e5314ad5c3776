import { Edges, type NodeProps, part } from '#engine';

interface Props extends NodeProps {
  x: 'left' | 'right';
  y: 'top' | 'bottom';
}

/** A screen of the design's size, held to one safe corner of the real one. Its parent fills the screen. */
export const Corner = ({ x, y, ...props }: Props) => (
  <node
    name="corner"
    size={[1334, 750]}
    with={[part(Edges, { [x]: 0, [y]: 0, keepSafe: true })]}
    {...props}
  />
);
