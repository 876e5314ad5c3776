import { Button, component, fields, Label, Node, Sprite, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { showRows } from '#lobby/base/screens/rows';
import { GoldRecordList, recordedGames, type Tab } from './goldRecordList';

const { SKRVD, TPMJ } = GameIDList;

const CHOSEN = '#D6751E';
const OTHER = '#1C7664';

/** A screen of its own in the collection edition. */
@activeUIEmit
@component('RecordLayerUC')
export class RecordLayerUC extends fields(GoldRecordList, { BtnItem: Node, BtnContent: Node }) {
  protected readonly games = recordedGames.filter(game => game !== TPMJ);

  selectLabel(_touch: Touch | null, key: string): void {
    playClick();
    for (const tab of this.BtnContent.children) {
      const button = tab.getComponent(Button)!;
      const isChosen = button.data === key;
      button.interactable = !isChosen;
      tab.getComponent(Sprite)!.enabled = isChosen;
      tab.getComponentInChildren(Label)!.color = isChosen ? CHOSEN : OTHER;
    }
    this.showTab(key);
  }

  protected override visitOf(gameId: number): number | undefined {
    return gameId === SKRVD ? TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_RECORD_VQSKZD : super.visitOf(gameId);
  }

  protected showTabs(tabs: Tab[]): void {
    for (const [i, node] of showRows(this.BtnContent, this.BtnItem, tabs.length).entries()) {
      const [key, caption] = tabs[i];
      node.getComponent(Button)!.data = key;
      node.getComponentInChildren(Label)!.text = caption;
    }
    this.selectLabel(null, tabs[0][0]);
  }
}
