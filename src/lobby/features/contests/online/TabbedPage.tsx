import { Component, calls, component, fields, Node, type NodeProps, Toggle, ToggleGroup } from '#engine';
import { nearBar, Page, Piece, Tabs } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';

const TAB: [number, number] = [208, 80];
const GAP = 16;

/** Shows the page of the chosen tab, and tells its node "turned" with that page's number. */
@component('TabbedPages')
export class TabbedPages extends fields(Component, { toggleContainer: ToggleGroup, nodeLayout: Node }) {
  show(page: number): void {
    const tab = this.toggleContainer.toggles[page];
    if (tab.isChecked) this.onTab(tab);
    else tab.isChecked = true;
  }

  onTab(tab: Toggle): void {
    const page = this.toggleContainer.toggles.indexOf(tab);
    if (tab.pressed) playClick();
    for (const [i, node] of this.nodeLayout.children.entries()) node.active = i === page;
    this.node.emit('turned', page);
  }
}

interface Props extends NodeProps {
  title: string;
  tabs: readonly string[];
}

/** Tabs at the left of a large panel; the children are their pages. */
export const TabbedPage = ({ tabs, children, ...props }: Props) => (
  <Page {...props}>
    <node name="pages" component={TabbedPages} with={[nearBar]}>
      <Tabs
        name="toggleContainer"
        vertical
        items={Object.fromEntries(tabs.map((text, i) => [`Toggle${i + 1}`, text]))}
        tab={TAB}
        gap={GAP}
        off="cell"
        on={calls<TabbedPages>('onTab')}
        at={[-538, 262 - (tabs.length * (TAB[1] + GAP) - GAP) / 2]}
      />
      <Piece art="panel" name="nodeLayout" size={[1060, 620]} at={[114, -44]}>
        {children}
      </Piece>
    </node>
  </Page>
);
