import { Sprite } from '#engine';
import { DarkPlate, fill, Layer, Spinner, Text } from '#kit';
import { ForbidLayer } from './forbidLayer';

export default (
  <Layer name="forbidLayer" component={ForbidLayer} binds={{ textWait: 'LabelWait' }}>
    <node name="bgWait" with={[fill]}>
      <Sprite color="#061E1C" opacity={115} with={[fill]} />
      <DarkPlate size={[380, 230]} />
    </node>
    <Spinner name="aniWait" at={[0, 28]} />
    <Text name="LabelWait" style="light" text="正在加载中..." size={[350, 34]} at={[0, -76]} />
  </Layer>
);
