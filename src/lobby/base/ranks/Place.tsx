import { Component, component, fields, Label, type NodeProps, Sprite } from '#engine';
import { Text } from '#kit';
import { rankArt } from './rankArt';

const MEDALS = 3;

@component('PlaceView')
export class PlaceView extends fields(Component, { sprNum: Sprite, txtNum: Label }) {
  /** A rank counts from 1; a text stands in for one that has no number, such as "50+". */
  show(place: number | string): void {
    const hasMedal = typeof place === 'number' && place >= 1 && place <= MEDALS;
    this.sprNum.node.active = hasMedal;
    this.txtNum.node.active = !hasMedal;
    if (hasMedal) this.sprNum.src = rankArt(`medal-${place}`);
    else this.txtNum.text = String(place);
  }
}

interface Props extends NodeProps {
  /** Of the medal. */
  width?: number;
  /** Of the number. */
  color?: string;
  /** For more than a number, such as "51-100". */
  textWidth?: number;
}

/** A medal for the first three, a number for the others. */
export const Place = ({ width = 68, color = '#6B4A2E', textWidth = width + 8, ...props }: Props) => (
  <node name="place" component={PlaceView} {...props}>
    <Sprite name="sprNum" src={rankArt('medal-1')} size={[width, width]} active={false} />
    <Text name="txtNum" style="strong" fontSize={30} color={color} size={[textWidth, 44]} />
  </node>
);
