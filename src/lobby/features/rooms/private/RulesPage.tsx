import { type ComponentClass, calls, type NodeProps, part, Toggle, ToggleGroup } from '#engine';
import { getBLen } from '#framework/format/width';
import { Button, CheckBox, Column, Piece, Row, Text } from '#kit';
import type { RulePage } from './rulePage';
import type { Group, Option, Rules } from './rules';

const LINE = 60;
const FONT = 22;
const GAP = 8;
const size: [width: number, height: number] = [734, 520];
/** Where the options begin, behind the group's caption. */
const OPTIONS = 88 - size[0] / 2;

const TICKS_IN_LINE = 3;
const TICK = 200;

const widthOf = (text: string): number => (getBLen(text) * FONT) / 2;

/** One of several. */
const Choice = ({ name, text, note = '' }: Option & { name: string }) => {
  const plate: [number, number] = [Math.max(96, widthOf(text + note) + 36), 50];
  return (
    <node name={name} size={[plate[0], LINE]} with={[part(Toggle, { on: calls<RulePage>('onCheckToggle') })]}>
      <Piece art="cell" size={plate} />
      <Piece art="cell-on" name="checkmark" size={plate} />
      <Row>
        <Text name="Label" style="strong" fontSize={FONT} text={text} />
        {note ? <Text name="note" fontSize={FONT} text={note} /> : null}
      </Row>
    </node>
  );
};

const Tick = ({ name, text, place }: Option & { name: string; place: number }) => {
  const line = Math.floor(place / TICKS_IN_LINE);
  return (
    <CheckBox
      name={name}
      text={text}
      on={calls<RulePage>('onCheckToggle')}
      at={[OPTIONS + 32 + (place % TICKS_IN_LINE) * TICK, -LINE * (line + 0.5)]}
    >
      <Piece art="cell" name="Disable" opacity={150} size={[172, 50]} at={[56, 0]} active={false} />
    </CheckBox>
  );
};

const GroupLines = ({ name, caption, hint, isMany, options }: Group & { name: string }) => {
  const lines = isMany ? Math.ceil(options.length / TICKS_IN_LINE) : 1;
  const toggles = options.map((option, i) =>
    isMany ? (
      <Tick name={`Toggle${i + 1}`} {...option} place={i} />
    ) : (
      <Choice name={`Toggle${i + 1}`} {...option} />
    ),
  );
  return (
    <node
      name={name}
      size={[size[0], lines * LINE]}
      anchor={[0.5, 1]}
      with={isMany ? [] : [part(ToggleGroup)]}
    >
      <Text style="strong" text={caption} anchor={[0, 0.5]} at={[-size[0] / 2, -LINE / 2]} />
      {hint ? (
        <Text
          style="quiet"
          fontSize={20}
          text={hint}
          anchor={[0, 0.5]}
          at={[-14 - size[0] / 2, -LINE * 1.5]}
        />
      ) : null}
      {isMany ? (
        toggles
      ) : (
        <Row spacing={GAP} anchor={[0, 0.5]} at={[OPTIONS, -LINE / 2]}>
          {toggles}
        </Row>
      )}
    </node>
  );
};

interface Props {
  name: string;
  view: ComponentClass;
  rules: Rules;
  children?: NodeProps['children'];
}

/** Everything that can be chosen in a game, and the button that makes the table. */
export const RulesPage = ({ name, view, rules, children }: Props) => (
  <node name={name} component={view} size={size}>
    <Column size={[size[0], 424]} at={[0, 48]}>
      {Object.entries(rules.groups).map(([group, words]) => (
        <GroupLines name={group} {...words} />
      ))}
    </Column>
    <Button name="btnCreate" kind="gold" text="创建房间" on={calls<RulePage>('onBtnCreate')} at={[0, -214]} />
    {children}
  </node>
);
