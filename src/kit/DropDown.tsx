import {
  BlockInput,
  Component,
  calls,
  component,
  fields,
  Label,
  List,
  Node,
  type NodeProps,
  part,
  Sprite,
} from '#engine';
import { withTap } from './Button';
import { Icon, Piece } from './Piece';
import { ScrollList } from './rows';
import { Text } from './Text';

const ROW = 56;
const MOST_ROWS = 8;
const MARGIN = 8;
const [PROMPT_COLOR, CHOICE_COLOR] = ['#9B7A58', '#3A2414'];

/**
 * One choice of several, in a list that drops from the field. The option at place 0 is the prompt, and not offered.
 * The node emits "opened", and "chosen" at every tap on an option, also on the one that was chosen already.
 */
@component('Selector')
export class Selector extends fields(Component, { caption: Label, beside: Node, sheet: Node, rows: List }) {
  /** The list is laid out at its greatest height. */
  private highest = 0;
  private options: readonly string[] = [];
  private chosen = 0;

  get index(): number {
    return this.chosen;
  }
  set index(place: number) {
    this.chosen = this.options[place] === undefined ? 0 : place;
    this.caption.text = this.options[this.chosen] ?? '';
    this.caption.color = this.chosen ? CHOICE_COLOR : PROMPT_COLOR;
  }

  override onLoad(): void {
    this.highest = this.rows.node.height;
    this.beside.on('touch-end', this.close, this);
  }

  override onDisable(): void {
    this.close();
  }

  setOptions(options: readonly string[]): void {
    this.options = options;
    this.index = this.chosen;
  }

  open(): void {
    const count = this.options.length - 1;
    if (count < 1) return;
    this.rows.node.height = Math.min(count * ROW, this.highest);
    this.sheet.height = this.rows.node.height + 2 * MARGIN;
    this.node.setSiblingIndex(-1);
    this.beside.active = this.sheet.active = true;
    this.rows.numItems = count;
    this.rows.stopAutoScroll();
    this.rows.scrollToTop();
    this.node.emit('opened');
  }

  close(): void {
    this.beside.active = this.sheet.active = false;
  }

  fillOption(row: Node, i: number): void {
    const place = i + 1;
    row.name = `item_${place}`;
    row.getComponentInChildren(Label)!.text = this.options[place];
    row.find('stripe')!.active = place % 2 === 0;
    row.find('tick')!.active = place === this.chosen;
  }

  onOption(_row: Node, i: number): void {
    this.index = i + 1;
    this.close();
    this.node.emit('chosen');
  }
}

type Props = NodeProps & { width?: number; mostRows?: number };

/** Bind it as a `Selector`. Its list lies above its siblings, and a tap beside the list closes it. */
export const DropDown = ({ width = 360, mostRows = MOST_ROWS, ...props }: Props) => {
  const inner = width - 2 * MARGIN;
  return (
    <node {...props} size={[width, 68]} component={Selector}>
      <Piece art="input" {...withTap({ on: calls<Selector>('open') }, { size: [width, 68] })}>
        <Text name="caption" align="left" size={[width - 84, 36]} at={[-22, 0]} />
        <Icon icon="back" width={30} angle={90} at={[width / 2 - 34, 0]} />
      </Piece>
      <node name="beside" size={[4000, 3000]} active={false} with={[part(BlockInput)]} />
      <Piece art="cell" name="sheet" size={[width, ROW]} anchor={[0.5, 1]} at={[0, -36]} active={false}>
        <ScrollList
          name="rows"
          render={calls<Selector>('fillOption')}
          onTap={calls<Selector>('onOption')}
          size={[inner, mostRows * ROW]}
          anchor={[0.5, 1]}
          at={[0, -MARGIN]}
        >
          <node size={[inner, ROW]}>
            <Sprite name="stripe" color="#F7E9C8" size={[inner, ROW]} />
            <Text align="left" size={[inner - 68, 36]} at={[-22, 0]} />
            <Icon name="tick" icon="check" width={30} at={[inner / 2 - 26, 0]} />
          </node>
        </ScrollList>
      </Piece>
    </node>
  );
};
