import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Component, component, inspector, localStore, setHost } from '#engine';
import { enterScene, pass, screenFiles, testBundle, useHeadlessEngine } from '#engine/testing';
import { GameConfig } from '#framework/config/gameConfig';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { UpdateManager } from '#platform/update/index';
import { chosenEnvironment } from './environments';
import hotChoose from './HotChooseLayerScreen';
import type { hotChooseLayer } from './hotChooseLayer';
import logLayer from './LogLayerScreen';
import { logContentController } from './logContentController';
import type { LogLayer } from './logLayer';

let shown: string[];

@component('MessageSimpleBox')
class Hint extends Component {
  setContent(text: string): void {
    shown.push(text);
  }
}

@component('MessageBoxSpecial')
class Special extends Component {
  setContent(text: string): void {
    shown.push(text);
  }
}

const screens = {
  messageSimpleBox: <node component={Hint} />,
  messageBoxSpecial: <node component={Special} />,
  logLayer,
  hotChooseLayer: hotChoose,
};

const viewer = () => pfbm.asyncSp<LogLayer>('logLayer') as LogLayer;
const switcher = () => pfbm.asyncSp<hotChooseLayer>('hotChooseLayer') as hotChooseLayer;
/** What the viewer shows of the log, after the number of the page. */
function page(): string[] {
  const lines = inspector.texts().filter(text => /^\[\d/.test(text));
  return [viewer().Label_page.text, ...lines.sort((a, b) => a.localeCompare(b, 'en', { numeric: true }))];
}

/** Lets the client have logged so much. */
function log(count: number): void {
  const list = logContentController.getNowLogInfo();
  list.length = 0;
  for (let i = 0; i < count; i++) list.push({ 0: i, 1: i === 3 ? 'Needle' : `line ${i}` });
}

useHeadlessEngine();
beforeEach(async () => {
  enterScene('loading');
  testBundle('loadingUI', screenFiles(screens));
  pfbm.findPrefabName();
  shown = [];
  localStore.clear();
  localStore.setItem('hotChooseLayer_Mode', '0');
  GameConfig.value = 0;
  logContentController.showLogLayer();
  await pass(50);
});
afterEach(() => {
  GameConfig.value = -1;
  setHost({ isNative: false });
  vi.restoreAllMocks();
});

it('shows twenty entries a page, the latest page first', async () => {
  expect(inspector.texts()).toContain('当前内网');
  log(20);
  viewer().onBtnShowLog();
  expect([page()[0], page()[1]]).toEqual(['0/0', '[0]line 0']);
  log(21);
  viewer().onBtnRefresh();
  expect(page()).toEqual(['1/1', '[20]line 20']);
  viewer().onBtnNextPageLog();
  viewer().onBtnFirstPageLog();
  expect(page().slice(0, 2)).toEqual(['0/1', '[0]line 0']);
  viewer().onBtnLastPageLog();
  await pass(50);
  expect(shown).toEqual(['已刷新', '已是最大页，刷新获取最新日志', '已是最小页']);
});

it('leads from a found entry to its place, and from there to its whole text', async () => {
  log(45);
  viewer().onBtnShowLog();
  viewer().EditBox_search.text = 'nEEdle';
  viewer().onClickSearch();
  expect(page()).toEqual(['0/0', '[0]Needle']);
  const { node } = viewer();
  viewer().onShowOneContent(node, 0);
  expect(page().slice(0, 5)).toEqual(['0/2', '[0]line 0', '[1]line 1', '[2]line 2', '[3]Needle']);
  viewer().onShowOneContent(node, 3);
  await pass(50);
  expect(shown).toEqual(['Needle']);
});

it('shows an earlier run', () => {
  const time = new Date(2026, 0, 2, 3, 4, 5).getTime() / 1000;
  logContentController.historyLog = [{ time, list: [{ 0: time, 1: 'old' }] }];
  viewer().onBtnShowLog();
  viewer().onBtnChangeLog();
  expect(inspector.texts()).toContain('01/02 03:04:05');
  viewer().onSelectHis(viewer().node, 1);
  expect([viewer().chargeBtnContent.text, ...page()]).toEqual(['01/02 03:04:05', '0/0', '[0]old']);
  logContentController.historyLog = [];
});

it('chooses another server set for the next start', async () => {
  const clear = vi.spyOn(UpdateManager.getInstance(), 'clearAllLocalFile');
  const exit = vi.spyOn(Util, 'exit').mockImplementation(() => {});
  localStore.clear();
  GameConfig.value = -1;
  viewer().onBtnShowHotLayer();
  await pass(50);
  const dialog = switcher();
  const confirm = async (channel: string) => {
    dialog.EditBox_channel.text = channel;
    dialog.onBtnChangeOk();
    await pass(50);
    return [dialog.Label_nowHot.text, shown.pop(), localStore.key(0), clear.mock.calls.length];
  };
  expect(await confirm('1000')).toEqual(['', '请选择环境！', null, 0]);
  dialog.onBtnChangeDev();
  expect(await confirm('100')).toEqual(['当前是灰度环境', '请填写正确的渠道号！', null, 0]);
  const done = ['当前是灰度环境', '环境已生效，请刷新后再试！', 'hotChooseLayer_Mode', 1];
  expect(await confirm('1000')).toEqual(done);
  expect([chosenEnvironment.mode(), chosenEnvironment.channel(), exit.mock.calls]).toEqual(['1', '1000', []]);

  setHost({ isNative: true });
  await confirm('1000');
  expect(exit).toHaveBeenCalledOnce();
});
