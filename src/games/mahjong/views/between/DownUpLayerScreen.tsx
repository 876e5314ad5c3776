import { Advice, Notice } from '#games/common/views/between/index';
import { fill } from '#kit';
import { DownUpLayer, UpLayer } from './DownUpLayer';

export default (
  <node name="downUpLayer" with={[fill]} component={DownUpLayer}>
    <Notice name="upLayer" component={UpLayer} />
    <Advice />
  </node>
);
