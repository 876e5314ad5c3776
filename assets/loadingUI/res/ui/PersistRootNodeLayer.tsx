/*
 * Creates the node that carries `PersistRootNodeLayer`, with the kit's `fill` attached.
 */
import { fill } from '#kit';
import { PersistRootNodeLayer } from '#startup/layers/persistRootNodeLayer';

export default <node name="PersistRootNodeLayer" component={PersistRootNodeLayer} with={[fill]} />;
