/*
 * Draws one option of a rule as a toggle whose cell grows with its text. The width is reckoned
 * from the text before anything is laid out, and the plain cell and its checkmark share it.
 */
import { type ComponentClass, part, Toggle, ToggleGroup } from '#engine';
import { getBLen } from '#framework/format/width';
import { Button, Column, Piece, RoundButton, Row, Text } from '#kit';
import { mahjongRules } from './mahjongRules';
import type { Group, Option, Rules } from './rules';
import { shuangKouRules } from './shuangKouRules';

interface Props {
  view: ComponentClass;
}

const LINE = 60;
const WIDTH = 730;
const CAPTION = 92;
const FONT = 22;

/**
 * Each unit of getBLen takes half the font size: 8 units at size 22 make 88.
 */
const widthOf = (text: string): number => (getBLen(text) * FONT) / 2;

/** One of several. */
const Choice = ({ name, text, note = '' }: Option & { name: string }) => {
  // A width of 88 gives 128 with the margin of 40, while one of 40 would give 80 and is raised to
  // 104.
  const size: [number, number] = [Math.max(104, widthOf(text + note) + 40), 52];
  return (
    <node name={name} size={[size[0], LINE]} with={[part(Toggle, { on: 'onCheckToggle' })]}>
      <Piece art="cell" size={size} />
      <Piece art="cell-on" name="checkmark" size={size} />
      <Row>
        <Text name="Label" style="strong" fontSize={FONT} text={text} />
        {note ? <Text name="note" style="quiet" fontSize={FONT} text={note} /> : null}
      </Row>
    </node>
  );
};
