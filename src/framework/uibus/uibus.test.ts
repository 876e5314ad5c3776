/*
 * Runs marked view classes in a headless scene and checks which of them hear what is sent by class
 * name. `open` attaches a view, whose load puts it on the bus; a send then lands in the shared
 * `heard` list, and `taken` empties that list for comparison. `close` must be awaited before the
 * next send, because a view leaves the bus as it is destroyed. Bus, skin and list outlive a test,
 * so they are reset after each one.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Component, component, componentClass, fields, instantiate, Node } from '#engine';
import { ClipPlayer } from '#engine/animation/clips';
import { canvas, enterScene, pass, useHeadlessEngine } from '#engine/testing';
import { BaoTiLeiXingID, GameConfig } from '../config';
import { EM } from '../events/eventManger';
import { activeUIEmit } from './activeUIEmit';
import { emitUnchecked, UIEmit } from './uiEmit';

const heard: unknown[] = [];

class Listener extends Component {
  override onListens(method: string, ...args: unknown[]) {
    heard.push([this.node.name, method, ...args]);
  }
}

/** Puts a view on a node of its own and into the scene. */
function open<T extends Component>(type: new () => T, name = type.name): T {
  const node = new Node(name);
  canvas().addChild(node);
  return node.addComponent(type);
}

function close(view: Component): Promise<unknown> {
  view.node.destroy();
  return pass(20);
}

const taken = () => heard.splice(0);

describe('the UI bus', () => {
  useHeadlessEngine();
  beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));
  afterEach(() => {
    UIEmit.clearAllUIEmit();
    GameConfig.skinId = BaoTiLeiXingID.TROV;
    taken();
    vi.restoreAllMocks();
  });

  it('reaches views by class name, in the order of the targets, and reports missing ones', () => {
    @activeUIEmit
    @component('MessageBoxLayer')
    class Box extends Listener {}
    @component('dealCard')
    @activeUIEmit
    class Deal extends Listener {}
    open(Deal, 'deal');
    open(Box, 'box');
    // Box opened last but hears first, since the targets are taken in turn, and it gets both
    // methods before Deal gets either. The unknown name only logs a message, so the list goes on
    // behind it.
    emitUnchecked(['messageBoxLayer', 'nobody', 'dealCard'], ['open', 'setContent'], 'text', 1);
    expect(taken()).toEqual([
      ['box', 'open', 'text', 1],
      ['box', 'setContent', 'text', 1],
      ['deal', 'open', 'text', 1],
      ['deal', 'setContent', 'text', 1],
    ]);
    expect(console.log).toHaveBeenCalledWith('【脚本】:"Nobody" 不存在!!');
    emitUnchecked('ALL', 'reset');
    expect(taken()).toHaveLength(2);
  });

  it('keeps the registered name in either order of the decorators, also over bound fields', () => {
    @activeUIEmit(true)
    @component('Inner')
    class Inner extends fields(Listener, { title: Node }) {}
    @component('Outer')
    @activeUIEmit(true)
    class Outer extends fields(Listener, { title: Node }) {}
    // Marking puts a subclass around the class. For Inner it passes the name registered before on
    // to that subclass; for Outer the name is registered afterwards, on the subclass itself.
    expect([componentClass('Inner'), componentClass('Outer')]).toEqual([Inner, Outer]);
    expect([open(Inner).className, open(Outer).className]).toEqual(['Inner', 'Outer']);
  });

  it('joins once when a marked class derives from a marked one, under the name of the derived class', () => {
    const loads: string[] = [];
    @activeUIEmit(true)
    @component('RoomList')
    class RoomList extends Listener {
      override onLoad() {
        loads.push('base');
      }
    }
    @activeUIEmit(true)
    @component('RoomList_DVSK')
    class Skinned extends RoomList {
      override onLoad() {
        loads.push('skin');
        super.onLoad();
      }
    }
    open(Skinned, 'skinned');
    open(RoomList, 'plain');
    emitUnchecked('roomList', 'a');
    emitUnchecked('roomList_DVSK', 'b');
    expect(taken()).toEqual([
      ['plain', 'a'],
      ['skinned', 'b'],
    ]);
    // One load of Skinned gives 'skin' and 'base', the load of RoomList the last 'base'. The inner
    // marking runs too, but finds that it is not the outermost and does not join.
    expect(loads).toEqual(['skin', 'base', 'base']);
  });

  it.each([
    ['_DVSK', 'Foo_test_DVSK Foo_test_commonSkin Foo_DVSK Foo_commonSkin Foo_test Foo'],
    ['', 'Foo_test Foo'],
  ])('tries the variants of a name in order (skin "%s")', async (skin, order) => {
    GameConfig.skinId = skin ? BaoTiLeiXingID.DVSK : BaoTiLeiXingID.TROV;
    const variants = 'Foo Foo_test Foo_commonSkin Foo_DVSK Foo_test_commonSkin Foo_test_DVSK'.split(' ');
    const views = variants.map(name => {
      @activeUIEmit
      @component(name)
      class Variant extends Listener {}
      return open(Variant, name);
    });
    // Closing the view that answered makes room for the next in rank. Without a skin this takes
    // two rounds, Foo_test then Foo, while the four skinned views stay open and unheard.
    for (const name of order.split(' ')) {
      emitUnchecked('foo', 'hello');
      expect(taken()).toEqual([[name, 'hello']]);
      await close(views[variants.indexOf(name)]);
    }
  });

  describe('with several instances of a class', () => {
    @activeUIEmit
    @component('Single')
    class Single extends Listener {}
    @activeUIEmit
    @component('Many')
    class Many extends Listener {
      static isMore = true;
    }
    // An explicit false is kept by `??`, so a static `isMore` would not be read here; the instance
    // field decides.
    @activeUIEmit(false)
    @component('ManyByField')
    class ManyByField extends Listener {
      override _activeUIEmit_More = true;
    }
    const hearing = (target: string | Record<string, string>) => {
      emitUnchecked(target, 'x');
      return taken().map(call => (call as string[])[0]);
    };

    it('tells the newest one, and after its end the one before it', async () => {
      const [a, b, c] = ['a', 'b', 'c'].map(name => open(Single, name));
      expect(hearing('single')).toEqual(['c']);
      // Closing a, which c had already replaced as the listener, changes nothing; closing c puts
      // b, the newest one left, back on the event.
      await close(a);
      expect(hearing('single')).toEqual(['c']);
      await close(c);
      expect(hearing('single')).toEqual(['b']);
      await close(b);
      expect(hearing('single')).toEqual([]);
    });

    it.each([Many, ManyByField])('tells all of a class that wants it, whichever of them ends', async type => {
      const [a, b] = ['a', 'b', 'c'].map(name => open(type, name));
      expect(hearing(a.className)).toEqual(['a', 'b', 'c']);
      await close(b);
      expect(hearing(a.className)).toEqual(['a', 'c']);
    });

    it('binds a tag to the newest instance of the moment, for as long as that one lives', async () => {
      open(Many, 'a');
      const b = open(Many, 'b');
      expect(hearing({ many: 'left' })).toEqual(['b']);
      // The tag 'left' stays with b although c is newer, while 'right', first used now, goes to c.
      // When b ends, its tag is dropped and the next use binds 'left' to c.
      open(Many, 'c');
      expect([hearing({ many: 'left' }), hearing({ many: 'right' })]).toEqual([['b'], ['c']]);
      await close(b);
      expect(hearing({ many: 'left' })).toEqual(['c']);
      expect(hearing({ nobody: 'left' })).toEqual([]);
    });

    it('stays silent after the shared bus was cleared, until another instance comes', async () => {
      open(Single, 'a');
      const b = open(Single, 'b');
      // Clearing removes the listeners but not the record of living views. As b is no longer
      // listening when it ends, `leave` stops before it would put a back.
      EM.clearAll();
      await close(b);
      expect(hearing('single')).toEqual([]);
      open(Single, 'c');
      expect(hearing('single')).toEqual(['c']);
    });
  });

  it('tells a view when its opening animation is over, at once when it has played before', async () => {
    let told = 0;
    @activeUIEmit
    @component('Opening')
    class Opening extends Component {
      override onEnableAniFinish() {
        told++;
      }
    }
    const ui = new Node('ui');
    const aniNode = new Node('AniNode');
    ui.addChild(aniNode);
    const player = aniNode.addComponent(ClipPlayer);
    ui.addComponent(Opening);
    canvas().addChild(ui);
    player.play('open');
    await pass(100);
    expect(told).toBe(0);
    await pass(200);
    expect(told).toBe(1);
    // The wait for 'finished' was for one time only, so a second play tells nothing. Enabling
    // again finds that the player has played and tells at once, which makes 2.
    player.play('open');
    await pass(300);
    expect(told).toBe(1);
    ui.active = false;
    ui.active = true;
    expect(told).toBe(2);
  });

  it('tells the lobby of every view that comes or goes there', async () => {
    @activeUIEmit
    @component('Hall')
    class Hall extends Listener {}
    @activeUIEmit
    @component('Quiet')
    class Quiet extends Component {}
    open(Hall, 'hall');
    const elsewhere = open(Quiet);
    expect(taken()).toEqual([]);
    await close(elsewhere);
    enterScene('hall');
    open(Hall, 'hall');
    // Drops the notice that Hall caused by its own enabling, which it heard because it had joined
    // in its load just before.
    taken();
    const view = open(Quiet);
    const notice = ['hall', 'checkWechatUserInfoButtonShowOrHide'];
    expect(taken()).toEqual([notice]);
    await close(view);
    // One ending gives two notices: the first from `onDisable`, the second from `onDestroy`.
    expect(taken()).toEqual([notice, notice]);
  });

  it('lets copies of a view live their own lives', async () => {
    @activeUIEmit(true)
    @component('Copied')
    class Copied extends Listener {}
    const first = open(Copied, 'first');
    const copy = instantiate(first.node);
    copy.name = 'copy';
    canvas().addChild(copy);
    await close(first);
    emitUnchecked('copied', 'x');
    expect(taken()).toEqual([['copy', 'x']]);
  });
});
