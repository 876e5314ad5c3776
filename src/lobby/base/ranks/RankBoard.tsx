import { Component, calls, component, fields, List, Node, type NodeProps } from '#engine';
import { fading, Icon, ScrollList, Text } from '#kit';
import { RankRowView } from './RankRow';

@component('RankBoardView')
export class RankBoardView extends fields(Component, { rows: List, noRows: Node }) {
  private fill: (row: RankRowView, index: number) => void = () => {};

  /** Only the rows in view have nodes: `fill` gets each as it comes into view, and it may have shown another before. */
  show<T>(items: readonly T[], fill: (row: RankRowView, item: T, index: number) => void): void {
    this.fill = (row, index) => fill(row, items[index], index);
    this.rows.numItems = items.length;
    this.noRows.active = !items.length;
  }

  /** Neither rows nor the note that there are none, as while the board is asked for. */
  clear(): void {
    this.rows.numItems = 0;
    this.noRows.active = false;
  }

  scrollToTop(): void {
    this.rows.stopAutoScroll();
    this.rows.scrollToTop();
  }

  fillRow(row: Node, index: number): void {
    this.fill(row.getComponent(RankRowView)!, index);
  }
}

interface Props extends NodeProps {
  /** What an empty board says. */
  empty?: string;
  emptyColor?: string;
  spacing?: number;
}

/** A board of any length. Its one child is the `RankRow` after which its rows are made. */
export const RankBoard = ({
  size = [524, 400],
  empty = '暂无排名',
  emptyColor = '#6B4A2E',
  spacing = 6,
  children,
  ...props
}: Props) => (
  <node name="board" size={size} component={RankBoardView} {...props}>
    <ScrollList
      name="rows"
      size={size}
      spacingY={spacing}
      render={calls<RankBoardView>('fillRow')}
      with={[fading]}
    >
      {children}
    </ScrollList>
    <node name="noRows" active={false}>
      <Icon icon="trophy" width={104} opacity={150} at={[0, 40]} />
      <Text style="quiet" fontSize={26} color={emptyColor} text={empty} at={[0, -46]} />
    </node>
  </node>
);
