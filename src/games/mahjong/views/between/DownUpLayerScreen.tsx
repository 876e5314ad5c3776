import { DownUpLayer } from './DownUpLayer';

export default <node name="downUpLayer" component={DownUpLayer} />;
