import { Skeleton, Sprite } from '#engine';
import { DarkPlate, Text } from '#kit';
import { type At, LAYOUT } from '../tiles/layout';
import { BaseLayer } from './BaseLayer';
import { CLOCK_COLOR, Compass } from './Compass';
import { centreArt, turnPuppet } from './puppets';

/** By view. */
const WINDS: At[] = [
  [0, -57],
  [57, 0],
  [0, 57],
  [-57, 0],
];

const CompassDial = () => (
  <node name="compass" at={LAYOUT.compass} component={Compass}>
    <Sprite src={centreArt('compass')} at={[0, -3]} />
    <Skeleton name="turn" puppet={turnPuppet} startAnimation="animation" active={false} />
    {WINDS.map((at, view) => (
      <Sprite name={`wind_${view}`} at={at} size={[27, 27]} />
    ))}
    <Text name="clockTime" style="number" text="00" fontSize={42} color={CLOCK_COLOR} at={[0, 1]} />
  </node>
);

export default (
  <node name="baseLayer" component={BaseLayer}>
    <Text style="light" text="健康游戏 禁止赌博" fontSize={20} color="#A9E3D3" opacity={90} at={[-166, 13]} />
    <DarkPlate name="roomPlate" size={[218, 60]} at={LAYOUT.roomPlate} active={false}>
      <Text name="baseScore" style="lightStrong" fontSize={24} size={[202, 28]} />
    </DarkPlate>
    <CompassDial />
    <Skeleton name="dice" at={LAYOUT.dice} active={false} />
  </node>
);
