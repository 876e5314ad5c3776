import { Component, component, EditBox, fields, Label, List, Node } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { Format } from '#framework/format/format';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { copyToClipboard } from '#framework/util/hostInfo';
import { connect } from '#net/connection/Connect';
import { takeDrawCalls } from './drawCalls';
import { environmentName } from './environments';
import { logContentController, SHOWN_LENGTH } from './logContentController';
import type { LogEntry } from './runLogs';
import { HINT_HEIGHT, showHint } from './showHint';

const ERROR_COLOR = '#FF0000';
const LOG_COLOR = '#1C7664';

interface Run {
  name: string;
  list: LogEntry[];
}

/** Shows testers what this client and its last runs have logged, in pages, and lets them change the server set. */
@activeUIEmit
@component('LogLayer')
export class LogLayer extends fields(Component, {
  Button_DC: Label,
  Label_nowHot: Label,
  bgNode: Node,
  chargeBtnContent: Label,
  scrollView_history: List,
  scrollView: List,
  EditBox_search: EditBox,
  Label_page: Label,
}) {
  /** The runs to choose from, this one first. */
  hisList: Run[] = [];
  /** The entries of the chosen run that contain what is searched for. */
  logInfos: LogEntry[] = [];
  /** In small letters; empty without a search. */
  searchStr = '';
  /** Entries on a page. */
  readonly line = 20;
  /** The last page and the one that is shown, counted from 0. */
  maxIndex = 0;
  nowIndex = 0;
  private run: Run | null = null;
  private lines: string[] = [];

  override update(): void {
    this.Button_DC.text = `DC：${takeDrawCalls()}`;
  }

  updateUI(): void {
    const name = environmentName(GameConfig.value);
    this.Label_nowHot.text = name ? `当前${name}` : '';
  }

  onBtnShowLog(): void {
    this.bgNode.active = true;
    const runs = logContentController.getHistoryLogInfo();
    this.hisList = [
      { name: '本次启动', list: logContentController.getNowLogInfo() },
      ...runs.map(({ time, list }) => ({ name: Format.date(time * 1000, 'MM/DD hh:mm:ss'), list })),
    ];
    this.scrollView_history.numItems = this.hisList.length;
    this.chooseRun(this.hisList[0]);
  }

  onBtnClose(): void {
    this.bgNode.active = false;
  }

  onBtnChangeLog(): void {
    const { node } = this.scrollView_history;
    node.active = !node.active;
  }

  fillRun(row: Node, index: number): void {
    row.getComponentInChildren(Label)!.text = this.hisList[index].name;
  }

  onSelectHis(_row: Node, index: number): void {
    this.chooseRun(this.hisList[index]);
  }

  private chooseRun(run: Run): void {
    this.run = run;
    this.chargeBtnContent.text = run.name;
    this.scrollView_history.node.active = false;
    this.updateView();
  }

  onClickSearch(): void {
    this.searchStr = this.EditBox_search.text.toLowerCase();
    this.updateView();
  }

  onBtnRefresh(): void {
    this.updateView();
    showHint('已刷新');
  }

  private updateView(): void {
    const isFound = ({ 1: text }: LogEntry) =>
      text.slice(0, SHOWN_LENGTH).toLowerCase().includes(this.searchStr);
    this.logInfos = this.run?.list.filter(isFound) ?? [];
    this.maxIndex = Math.max(0, Math.ceil(this.logInfos.length / this.line) - 1);
    this.showPage(this.maxIndex);
  }

  private showPage(page: number): void {
    this.nowIndex = page;
    const start = page * this.line;
    this.lines = this.logInfos
      .slice(start, start + this.line)
      .map(({ 1: text }, i) => `[${start + i}]${text.slice(0, SHOWN_LENGTH)}`);
    this.scrollView.numItems = this.lines.length;
    this.scrollView.scrollToTop();
    this.Label_page.text = `${page}/${this.maxIndex}`;
  }

  fillLine(row: Node, index: number): void {
    const label = row.getComponent(Label)!;
    const text = this.lines[index];
    label.color = text.includes('[error]') ? ERROR_COLOR : LOG_COLOR;
    label.text = text;
  }

  /** The whole entry; during a search its place among the others. */
  onShowOneContent(_row: Node, index: number): void {
    const entry = this.logInfos[this.nowIndex * this.line + index];
    if (!this.searchStr) {
      const look = {
        scrollText: true,
        titleName: 'img_tips_title_help',
        scrollSize: { width: 817, height: 521, offWidth: 60 },
      };
      const text = entry[1].slice(0, 2000);
      pfbm.async().ui('messageBoxSpecial').show().callFun('setContent', text, look).top(HINT_HEIGHT);
      return;
    }
    this.searchStr = '';
    this.updateView();
    this.showPage(Math.floor(this.logInfos.indexOf(entry) / this.line));
  }

  onBtnFirstPageLog(): void {
    this.showPage(0);
  }

  /** The page before this one. */
  onBtnLastPageLog(): void {
    if (this.nowIndex > 0) this.showPage(this.nowIndex - 1);
    else showHint('已是最小页');
  }

  onBtnNextPageLog(): void {
    if (this.nowIndex < this.maxIndex) this.showPage(this.nowIndex + 1);
    else showHint('已是最大页，刷新获取最新日志');
  }

  onBtnEndPageLog(): void {
    this.showPage(this.maxIndex);
  }

  onBtnCopy(): void {
    const text = this.lines.map(line => `${line}\n`).join('');
    if (!text) showHint('复制内容为空');
    else showHint(copyToClipboard(text) ? '已成功复制到剪切板' : '复制失败');
  }

  onBtnShowHotLayer(): void {
    pfbm
      .async()
      .ui('hotChooseLayer')
      .show()
      .top(HINT_HEIGHT - 1);
  }

  /** Cuts the link to the lobby, to see it come back. */
  onBtnNetWork(): void {
    this.bgNode.active = false;
    this.unschedule();
    this.scheduleOnce(() => connect.close(), 0.5);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    logLayer: LogLayer;
  }
}
