import { Edges, part } from '#engine';
import { PersistRootNodeLayer } from '#startup/layers/persistRootNodeLayer';

export default (
  <node
    name="PersistRootNodeLayer"
    component={PersistRootNodeLayer}
    with={[part(Edges, { left: 0, right: 0, top: 0, bottom: 0 })]}
  />
);
