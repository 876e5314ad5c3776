import { Edges, type NodeProps, part } from '#engine';

const EDGES = [{ bottom: 0 }, { right: 0 }, { top: 0 }, { left: 0 }];

/** What stands in it has its place on a screen of the design's size, and keeps to the seat's edge on any other. */
export const SeatFrame = ({ seat, ...props }: NodeProps & { seat: number }) => (
  <node
    name="seatFrame"
    size={[1334, 750]}
    with={[part(Edges, { ...EDGES[seat], keepSafe: true })]}
    {...props}
  />
);
