import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type Component, component, instantiate, Node } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { ChannelListID, GameConfig } from '../config';
import { sound } from '../sound/sound';
import { pfbm } from '../ui/pfbm';
import { activeUIEmit } from '../uibus/activeUIEmit';
import { UIEmit } from '../uibus/uiEmit';
import { baseUI } from './baseUI';
import { ViewBase } from './viewBase';

/** A tree from names: a node's children stand behind it in brackets. */
function tree(text: string): Node {
  const root = new Node('root');
  let at = root;
  for (const [mark] of text.matchAll(/\w+|[()]/g)) {
    if (mark === '(') at = at.children.at(-1) as Node;
    else if (mark === ')') at = at.parent as Node;
    else at.addChild(new Node(mark));
  }
  return root.children[0];
}

function open<T extends Component>(type: new () => T, node = new Node('ui')): T {
  canvas().addChild(node);
  return node.addComponent(type);
}

describe('the bases of the views', () => {
  useHeadlessEngine();
  beforeEach(() => {
    muteConsole('log', 'error');
  });
  afterEach(() => {
    UIEmit.clearAllUIEmit();
    vi.restoreAllMocks();
  });

  it('knows the marked nodes by name, the later ones first', () => {
    const ui = tree('ZW_ui(plain(BtnZW_ok(ZW_deep)ZW_ui)ZW_Title(ZW_deep))');
    const { csbNodes } = open(baseUI, ui);
    expect(Object.keys(csbNodes)).toEqual(['__RootNode', 'BtnZW_ok', 'ZW_deep', 'ZW_ui', 'ZW_Title']);
    expect([csbNodes.__RootNode, csbNodes.ZW_deep.parent?.name]).toEqual([ui, 'ZW_Title']);
    expect(csbNodes.ZW_ui).toBe(ui.find('ZW_ui'));
    expect(ui.addComponent(ViewBase).view.ZW_ui).toBe(ui);
  });

  it('comes to the top when it is enabled, except in the mini-game host', () => {
    const ui = open(baseUI).node;
    canvas().addChild(new Node('other'));
    const indexAfterShow = () => {
      ui.active = false;
      ui.active = true;
      return ui.getSiblingIndex();
    };
    const { channeltype } = GameConfig;
    GameConfig.channeltype = ChannelListID.ANDROID_GAME_WECHAT;
    expect(indexAfterShow()).toBe(0);
    GameConfig.channeltype = channeltype;
    expect(indexAfterShow()).toBe(1);
  });

  it('tells the lobby of full-screen views, if they are marked for the UI bus', async () => {
    const heard: string[] = [];
    @activeUIEmit
    @component('Hall')
    class Hall extends baseUI {
      override onListens(method: string) {
        heard.push(method);
      }
    }
    class Plain extends baseUI {
      override isFullScreen = true;
    }
    @activeUIEmit
    @component('Marked')
    class Marked extends Plain {}
    open(Hall);
    const plain = open(Plain);
    expect([plain.emit, heard]).toEqual([undefined, []]);
    open(Marked).node.destroy();
    await pass(20);
    expect(heard).toEqual(['hideLobbyNode', 'showLobbyNode']);
  });

  it('spreads tasks over the frames', async () => {
    const ran: unknown[] = [];
    const view = open(ViewBase);
    const frame = () => {
      view.update(0);
      return ran.splice(0);
    };
    for (let i = 1; i <= 10; i++) view.pushTaskQueue(() => ran.push(i), 3);
    view.pushTaskQueue(() => ran.push('other'), 1, 'other');
    expect([frame(), frame()]).toEqual([
      [1, 2, 3, 'other'],
      [4, 5, 6],
    ]);
    view.pushTaskQueue(() => {
      throw new Error('broken');
    });
    expect([frame(), frame()]).toEqual([[7], [8]]);
    view.pushTaskQueue(() => view.pushTaskQueue(() => ran.push('pushed'), 9), 9);
    expect(frame()).toEqual([9, 10, 'pushed']);
    expect(console.error).toHaveBeenCalledOnce();

    view.pushTaskQueue(() => view.clearTaskQueue(), 5);
    view.pushTaskQueue(() => ran.push('dropped'), 5);
    expect(frame()).toEqual([]);
    view.pushTaskQueue(() => ran.push('own'));
    expect(instantiate(view.node).getComponent(ViewBase)?.update(0)).toBeUndefined();
    view.node.destroy();
    await pass(20);
    expect(frame()).toEqual([]);
  });

  it('closes a screen for good, unless it keeps its state, and hides a panel', async () => {
    const click = vi.spyOn(sound, 'playEffect').mockImplementation(() => {});
    const [other, screen, kept, panel] = [open(ViewBase), open(ViewBase), open(baseUI), open(baseUI)];
    kept.isKept = true;
    pfbm.async().add(other.node, 'ui').add(screen.node, 'ui2').add(kept.node, 'ui3');
    await pass(0);
    for (const view of [screen, kept, panel]) view.onBtnClose();
    await pass(20);
    expect([other, screen, kept, panel].map(({ isValid, node }) => isValid && node.active)).toEqual([
      true,
      false,
      false,
      false,
    ]);
    expect([kept.isValid, panel.isValid, [...pfbm.pfbMap.keys()]]).toEqual([true, true, ['ui', 'ui3']]);
    expect(click.mock.calls).toEqual(Array(3).fill(['res/sound/Public/button', false, 'hall']));
    pfbm.releaseAll();
  });
});
