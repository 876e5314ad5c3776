import { Button, component, fields, Label, Node } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showClearWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import type { Reply } from '#lobby/base/requests/answers';
import { showRows } from '#lobby/base/screens/rows';
import { daJiangSaiController } from '../daJiangSaiController';
import { type MatchInfo, NO_RANKING, type Ranking } from '../replies';
import { MatchBoardView } from './MatchBoard';
import { DaJiangSaiSetItem } from './MatchRow';

/** The rankings of the past days. */
@component('daJiangSaiHistory')
export class DaJiangSaiHistory extends fields(baseUI, {
  ZW_Date_Node: Node,
  days: Node,
  ranking: MatchBoardView,
  ZW_SelfInfo_Item: DaJiangSaiSetItem,
}) {
  private history: MatchInfo['history'] = [];
  private tabs: Node[] = [];
  private chosenDate = '';

  override start(): void {
    const { info } = daJiangSaiController.known;
    if (info) this.showDays(info.history);
  }

  showDays(history: MatchInfo['history']): void {
    this.history = history;
    // The latest day comes first in the list, and stands at the right.
    this.tabs = showRows(this.days, this.ZW_Date_Node, this.history.length).reverse();
    this.tabs.forEach((tab, index) => {
      tab.name = `ZW_Date_Node${index}`;
      tab.getComponent(Button)!.data = index;
      tab.getComponentInChildren(Label)!.text = this.history[index].date2;
    });
    this.choose(0);
  }

  onBtnGetHistory(_touch: unknown, index: number): void {
    playClick();
    this.choose(index);
  }

  onBtnScrollToSelfPos(): void {
    this.ranking.scrollToOwnRow();
  }

  private choose(index: number): void {
    const date = this.history[index]?.date;
    if (!date) return;
    this.chosenDate = date;
    this.markTab(index);
    const known = daJiangSaiController.knownRank(date);
    if (known) return this.show(known);
    showClearWaiting('正在为您加载中...', 10);
    this.ranking.clear();
    this.ZW_SelfInfo_Item.node.active = false;
    daJiangSaiController.getRank(date, reply => {
      hideWaiting();
      if (this.isValid && date === this.chosenDate) this.show(reply);
    });
  }

  private markTab(chosen: number): void {
    this.tabs.forEach((tab, index) => {
      const isChosen = index === chosen;
      tab.getComponent(Button)!.interactable = !isChosen;
      tab.find('chosen')!.active = isChosen;
      tab.getComponentInChildren(Label)!.color = isChosen ? '#FFFBF0' : '#6B4A2E';
    });
  }

  private show({ code, data, message }: Reply<Ranking>): void {
    if (code !== 0 && code !== NO_RANKING) return showMessage(message);
    const ranklist = data?.ranklist ?? [];
    const person = ranklist.length ? data?.person : undefined;
    this.ranking.show({ ranklist, person });
    this.ZW_SelfInfo_Item.setPlayerInfoItem(person, true);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    daJiangSaiHistory: DaJiangSaiHistory;
  }
}
