import { component, fields, Label, Node, Toggle } from '#engine';
import { playClick } from '#lobby/base/data/soundConfig';
import { showRows } from '#lobby/base/screens/rows';
import { GoldRecordList, recordedGames, type Tab } from './goldRecordList';

/** A panel in the editions with a skin, which stands on another screen. */
@component('recordLayer')
export class recordLayer extends fields(GoldRecordList, { gameToggle: Node, topToggleGroup: Node }) {
  protected readonly games = recordedGames;

  selectLabel({ isChecked, pressed }: Toggle, key: string): void {
    if (pressed) playClick();
    if (isChecked) this.showTab(key);
  }

  protected showTabs(tabs: Tab[]): void {
    const nodes = showRows(this.topToggleGroup, this.gameToggle, tabs.length);
    for (const [i, node] of nodes.entries()) {
      const [key, caption] = tabs[i];
      node.getComponent(Toggle)!.data = key;
      for (const label of node.getComponentsInChildren(Label)) label.text = caption;
    }
    const first = nodes[0].getComponent(Toggle)!;
    // A toggle that is on already says nothing.
    if (first.isChecked) this.showTab(tabs[0][0]);
    else first.isChecked = true;
  }
}
