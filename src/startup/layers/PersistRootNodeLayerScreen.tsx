/*
 * A bare node for PersistRootNodeLayer, with no children of its own.
 */
import { fill } from '#kit';
import { PersistRootNodeLayer } from './persistRootNodeLayer';

export default <node name="PersistRootNodeLayer" component={PersistRootNodeLayer} with={[fill]} />;
