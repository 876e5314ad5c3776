/*
 * Builds the waiting layer from a full-size backing, a panel, a spinner and a label. `binds` links
 * `textWait` to the node named `LabelWait`, so those two strings must change together.
 */
import { Edges, part, Sprite } from '#engine';
import { Layer, Piece, Spinner, Text } from '#kit';
import { ForbidLayer } from '#startup/layers/forbidLayer';

/**
 * A plain options object, so each use wraps it in `part(Edges, fill)`.
 */
const fill = { left: 0, right: 0, top: 0, bottom: 0 };

export default (
  <Layer name="forbidLayer" component={ForbidLayer} binds={{ textWait: 'LabelWait' }}>
    <node name="bgWait" with={[part(Edges, fill)]}>
      <Sprite color="#061E1C" opacity={115} with={[part(Edges, fill)]} />
      <Piece art="panel-dark" size={[380, 230]} />
    </node>
    <Spinner name="aniWait" at={[0, 28]} />
    <Text name="LabelWait" style="light" text="正在加载中..." size={[350, 34]} at={[0, -76]} />
  </Layer>
);
