import { Edges, part } from '#engine';
import { margin } from '../screens/margins';

/** The lobby's place for the marquee, where a line covers the strip with the greeting. */
export const MarqueePlace = ({ left = margin.left }: { left?: number }) => (
  <node
    name="runHorse"
    size={[0, 48]}
    with={[part(Edges, { left, right: margin.edge, top: margin.top - 2, keepSafe: true })]}
  />
);
