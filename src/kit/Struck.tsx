import { Edges, type Label, type NodeProps, part, type Settings, Sprite } from '#engine';
import { Text } from './Text';

/** A price that no longer holds, with a line through it. */
export const Struck = (props: NodeProps & Settings<Label> & { color: string }) => (
  <Text {...props}>
    <Sprite color={props.color} size={[0, 2]} with={[part(Edges, { left: -2, right: -2 })]} />
  </Text>
);
