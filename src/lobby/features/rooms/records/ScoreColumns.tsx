import { type ComponentClass, calls } from '#engine';
import { Button, Piece, Text } from '#kit';
import type { RecordItem } from './recordItem';

type Pair = [number, number];

export const WIDTH = 920;
export const LINE = 74;
const COLUMN = 123;
/** The middle of each player's column. */
export const columns = [0, 1, 2, 3].map(column => -128 + column * COLUMN);
export const LEFT = 24 - WIDTH / 2;
export const RIGHT = WIDTH / 2 - 88;

export const score = { style: 'strong', size: [COLUMN - 9, 34] as Pair } as const;
export const left = { anchor: [0, 0.5] as Pair };

/** One game's line. */
export const Game = ({ view }: { view: ComponentClass }) => (
  <node name="ItemPrefab" component={view} size={[WIDTH, LINE]}>
    <Piece art="cell" name="Back" size={[WIDTH - 16, LINE - 4]} />
    <Text name="LabelRound" style="quiet" {...left} at={[LEFT + 44, 0]} />
    {columns.map((x, i) => (
      <Text name={`LabelScore${i + 1}`} {...score} at={[x, 0]} />
    ))}
    <Button name="BtnPlay" text="回放" size={[128, 60]} on={calls<RecordItem>('onBtnPlay')} at={[RIGHT, 0]} />
  </node>
);
