import { Edges, part, Sprite } from '#engine';
import { Text } from './Text';

/** A price that no longer holds, with a line through it. */
export const Struck = (props: Parameters<typeof Text>[0] & { color: string }) => (
  <Text {...props}>
    <Sprite color={props.color} size={[0, 2]} with={[part(Edges, { left: -2, right: -2 })]} />
  </Text>
);
