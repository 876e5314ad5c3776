/*
 * Builds the wait from a dimming sheet, a dark plate, a spinner and a text. The names Sprite_icon,
 * LabelWait and bgWait must stay equal to the fields of WaitingLayer, since no `binds` translates
 * them.
 */
import { Sprite } from '#engine';
import { DarkPlate, fill, Layer, Spinner, Text } from '#kit';
import { WaitingLayer } from './waitingLayer';

export default (
  <Layer name="waitingLayer" component={WaitingLayer}>
    <node name="bgWait" with={[fill]}>
      <Sprite color="#061E1C" opacity={115} with={[fill]} />
    </node>
    <DarkPlate size={[380, 230]} />
    <Spinner name="Sprite_icon" at={[0, 28]} />
    <Text
      name="LabelWait"
      style="light"
      color="#FFFFFF"
      text="正在加载中..."
      size={[350, 34]}
      at={[0, -76]}
    />
  </Layer>
);
