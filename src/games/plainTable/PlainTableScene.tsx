/*
 * Lays out a waiting table with a room title, four seats and buttons to leave or change, and hands
 * its behaviour to PlainTable. The node names and the `on` strings match that component's fields
 * and handlers, so they must be renamed together.
 */
import { Edges, part } from '#engine';
import { Backdrop, Button, RoundButton, Seat, Text } from '#kit';
import { PlainTable } from './plainTable';

interface Props {
  background: string;
}

/**
 * Seats 0 to 3 run bottom, right, top, left. PlainTable picks them by distance from the own seat,
 * so this order matters.
 */
export const PlainTableScene = ({ background }: Props) => (
  <node name="Canvas" component={PlainTable}>
    <Backdrop picture={background} />
    <node name="top" size={[600, 112]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
      <RoundButton name="btnLeave" icon="back" width={76} on="onBtnLeave" at={[-238, 0]} />
      <Text name="roomName" style="scene" anchor={[0, 0.5]} at={[-182, 0]} />
    </node>
    <Text style="scene" text="牌局即将开放，先认识一下牌友吧。" at={[0, 10]} />
    <Seat name="seats0" at={[0, -250]} />
    <Seat name="seats1" at={[480, 10]} />
    <Seat name="seats2" at={[0, 230]} />
    <Seat name="seats3" at={[-480, 10]} />
    <Button
      name="btnChange"
      text="换桌"
      size={[200, 80]}
      on="onBtnChange"
      with={[part(Edges, { right: 24, bottom: 24, keepSafe: true })]}
    />
    <node name="runHorse" at={[0, -126]} />
  </node>
);
