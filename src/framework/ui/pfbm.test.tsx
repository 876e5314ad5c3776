import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  addPersistentRoot,
  type Bundle,
  Component,
  type ComponentClass,
  component,
  type Entry,
  engineEvents,
  getBundle,
  instantiate,
  loadScene,
  Node,
  part,
  removeBundle,
  removePersistentRoot,
} from '#engine';
import { ClipPlayer } from '#engine/animation/clips';
import { muteConsole } from '#engine/console.fixture';
import { canvas, enterScene, pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { ResourcesConfig } from '../config';
import { outsideName } from './names';
import { pfbm } from './pfbm';
import type { UIRecord } from './record';

const calls: string[] = [];
const taken = () => calls.splice(0).join(' ');

@component('Mail')
class Mail extends Component {
  override onEnable() {
    calls.push('enable');
  }
  override start() {
    calls.push('start');
  }
  override onDisable() {
    calls.push('disable');
  }
  setTitle(...words: string[]) {
    calls.push(words.join('+'));
  }
}

const screen = (name: string, view?: ComponentClass): Entry => ({
  path: `res/ui/${name}`,
  kind: 'prefab',
  content: (
    <node name={name} component={view}>
      <node name="AniNode" with={[part(ClipPlayer)]} />
    </node>
  ),
});

const names = (parent = canvas()) => parent.children.map(n => n.name).join(' ');
const nodeOf = (key: string) => pfbm.pfbMap.get(key) as Node;

const [MAIL, SHOP, MISSING] = ['Mail', 'Shop', 'Missing'].map(outsideName);

describe('the UI manager', () => {
  useHeadlessEngine();
  beforeEach(() => {
    muteConsole();
    enterScene('hall');
    testBundle('hall', [screen('Mail', Mail), screen('Bag'), screen('Shop'), screen('realName')]);
    pfbm.findPrefabName();
    pfbm.async();
    taken();
  });
  afterEach(() => {
    pfbm.releaseAll();
    pfbm.clearPopPfbMap();
    pfbm.setRoot(null);
    taken();
    vi.restoreAllMocks();
  });
  /** Opens UIs one after another. */
  const open = async (...uis: string[]) => {
    for (const ui of uis) {
      pfbm.async().ui(outsideName(ui)).show();
      await pass(20);
    }
  };

  it('opens a UI once loaded, and uses the same instance again', async () => {
    const shown = vi.fn();
    pfbm
      .ui(MAIL)
      .show(shown, () => calls.push('started'))
      .callFun('setTitle', 'a', 'b')
      .callFun([MAIL], 'setTitle', 'c')
      .callFun([MAIL], 'noSuchMethod')
      .sp(view => calls.push(view?.constructor === Mail ? 'view' : 'other'))
      .isShow(isShown => calls.push(String(isShown)))
      .sp(outsideName('Nobody'), view => calls.push(String(view)));
    expect(pfbm.isShow(MAIL)).toBe(true);
    expect(names()).toBe('');
    await pass(30);
    expect(taken()).toBe('enable a+b c view true null start started');
    expect(shown).toHaveBeenCalledExactlyOnceWith(nodeOf('Mail'));

    const first = nodeOf('Mail');
    pfbm.ui(MAIL).hide();
    await pass(0);
    expect([pfbm.isShow(MAIL), taken()]).toEqual([false, 'disable']);
    // The first step of a new chain is done before the caller goes on.
    let record: UIRecord | null = null;
    pfbm
      .async()
      .ui(MAIL)
      .cb(r => {
        record = r;
      });
    pfbm.show(undefined, () => calls.push('started')).show();
    await pass(30);
    expect(record).toMatchObject({ name: 'Mail', newNode: first, useScene: 'hall', parent: null });
    expect(taken()).toBe('enable disable enable');
    pfbm.ui(MAIL).close().ui(MAIL).show();
    await pass(30);
    expect(nodeOf('Mail')).not.toBe(first);
    expect(names()).toBe('Mail');
  });

  it('does not take a UI for shown that was only loaded', async () => {
    pfbm.ui('Bag').isShow(isShown => calls.push(String(isShown)));
    await pass(20);
    expect([pfbm.isShow('Bag'), taken()]).toEqual([false, 'false']);
  });

  it('places UIs by height', async () => {
    await open('Mail', 'Bag', 'Shop');
    expect(names()).toBe('Mail Bag Shop');
    await open('Mail');
    expect(names()).toBe('Mail Bag Shop');
    const then = async (step: () => unknown) => {
      step();
      await pass(0);
      return names();
    };
    expect(await then(() => pfbm.async().ui(MAIL).autoTop())).toBe('Bag Shop Mail');
    expect(await then(() => pfbm.async().ui(SHOP).bottomUI('Bag'))).toBe('Shop Bag Mail');
    expect(await then(() => pfbm.async().ui('Bag').top())).toBe('Shop Mail Bag');
    expect(await then(() => pfbm.async().ui(SHOP).topUI('Mail'))).toBe('Mail Shop Bag');
    expect(await then(() => pfbm.async().ui('realName').show())).toBe('Mail Shop realName Bag');
    // Hours of play later.
    pfbm.zIndexCount += 100_000;
    expect(await then(() => pfbm.async().ui(MAIL).autoTop())).toBe('Shop realName Mail Bag');
  });

  it('goes on after a UI that is missing, and starts afresh after the failure', async () => {
    pfbm.ui(MISSING).show().hide().aniHide().playAnimation().autoTop().callFun('never').show();
    expect(pfbm.isShow(MISSING)).toBe(true);
    await pass(20);
    expect(vi.mocked(console.warn).mock.calls.map(([text]) => String(text))).toEqual([
      '脚本[Missing]不存在！[res/ui/Missing]',
      'pfbm show error: data.newNode = null. dataName = Missing',
      'Error: no UI to place: Missing',
    ]);
    // The last step was skipped, and waits no longer either.
    expect(pfbm.isShow(MISSING)).toBe(false);
    pfbm.cb(record => calls.push(String(record)));
    expect(taken()).toBe('null');
  });

  it('survives callbacks that fail and parents that are gone', async () => {
    const parent = new Node('parent');
    canvas().addChild(parent);
    const fail = () => {
      throw new Error('broken');
    };
    pfbm.ui(MAIL, '', '', parent).show(fail).autoTop();
    await pass(20);
    expect([names(parent), taken()]).toEqual(['Mail', 'enable start']);
    parent.destroy();
    pfbm.async().ui(MAIL, 1, '', parent).show().padding();
    await pass(20);
    expect([pfbm.isShow(MAIL), nodeOf('Mail1').parent]).toEqual([false, null]);
  });

  it('lets later callers wait on the chain of the latest "async"', async () => {
    pfbm
      .async('slow')
      .ui(MAIL)
      .delay(1, () => calls.push('delayed'));
    pfbm.async().cb(() => calls.push('own'));
    pfbm.async('slow').cb(() => calls.push('joined'));
    await pass(900);
    expect(taken()).toBe('own');
    await pass(200);
    expect(taken()).toBe('delayed joined');
  });

  it('plays a UI out before it closes it', async () => {
    await open('Bag', 'Shop', 'Mail');
    for (const ui of ['Bag', 'Shop', 'Mail'])
      pfbm
        .async()
        .ui(outsideName(ui))
        .aniHide()
        .cb(() => calls.push(`${ui} gone`));
    taken();
    await pass(50);
    expect([names(), taken()]).toEqual(['Bag Shop Mail', '']);
    // A clip stands still while its node is hidden, which must not hold up the chain.
    nodeOf('Bag').active = false;
    nodeOf('Shop').destroy();
    await pass(20);
    expect([names(), taken()]).toEqual(['Mail', 'Bag gone Shop gone']);
    await pass(300);
    expect([names(), taken()]).toEqual(['', 'Mail gone disable']);
    expect(pfbm.pfbMap.size).toBe(0);
  });

  it('knows the open popups of the lobby, for the back key', async () => {
    const back = async () => {
      pfbm.async().hideTopPfb();
      await pass(0);
      return pfbm.getPopPfbCount();
    };
    const parent = new Node('parent');
    canvas().addChild(parent);
    pfbm.ui(SHOP, '', '', parent).show();
    await open('Mail', 'Bag', 'realName');
    expect(pfbm.getPopPfbCount()).toBe(3);
    pfbm.async().ui(MAIL).autoTop();
    await pass(0);
    expect([await back(), nodeOf('Mail').active]).toEqual([2, false]);
    expect([await back(), nodeOf('Bag').active]).toEqual([1, false]);
    // Nobody closes the real-name dialog that way.
    expect(await back()).toBe(1);
    nodeOf('realName').name = 'waitingLayer';
    expect([pfbm.getPopPfbCount(), pfbm.getPopViewCountWithoutWaitingLayer()]).toEqual([1, 0]);
  });

  it('puts UIs where the scene wants them', async () => {
    const layer = new Node('gameLayer');
    canvas().addChild(layer);
    pfbm.setRoot(layer);
    await open('Mail');
    expect(names(layer)).toBe('Mail');
    layer.destroy();
    await open('Bag');
    expect(names()).toBe('Bag');
  });

  it('takes UIs that a caller brings along', async () => {
    const home = new Node('home');
    canvas().addChild(home);
    const prefab = screen('Mail', Mail).content as never;
    const view = pfbm.asyncAdd(prefab, 'Mail', home).asyncSp<Mail>();
    expect([view?.node.parent, view?.node.active]).toEqual([home, false]);
    expect(pfbm.asyncAdd(prefab, 'Mail', 2).asyncSp('Mail', 2)).toBe(nodeOf('Mail2').getComponent(Mail));
    pfbm.add(prefab, 'Mail3', home).show();
    const plain = instantiate(prefab);
    pfbm.add(plain, 'Mail4', home).show();
    await pass(0);
    expect([names(home), pfbm.asyncSp(plain)]).toEqual(['Mail Mail', plain.getComponent(Mail)]);
  });

  describe('at a scene change', () => {
    beforeEach(() => {
      const scene = (name: string): Entry => ({ path: name, kind: 'scene', content: <node name="Canvas" /> });
      testBundle('42038', [scene('42038'), screen('talkLayer')]);
      testBundle('main', [scene('hall')]);
      pfbm.findPrefabName();
    });

    it('forgets the UIs of the scene, but not those that stay', async () => {
      await open('Mail', 'Bag');
      pfbm.async().ui('Bag').setPersistRootNode();
      await pass(0);
      const bag = nodeOf('Bag');
      loadScene('42038');
      expect([...pfbm.pfbMap.keys()]).toEqual(['Mail', 'Bag']);
      await pass(20);
      expect([...pfbm.pfbMap.keys()]).toEqual(['Bag']);
      expect([bag.isValid, pfbm.findPrefabPath('Mail', 'hall')]).toEqual([true, 'res/ui/Mail']);
      removePersistentRoot(bag);

      await open('talkLayer');
      loadScene('42038');
      expect(pfbm.findPrefabPath('talkLayer', '42038')).toBe('res/ui/talkLayer');
      loadScene('hall');
      expect(pfbm.findPrefabPath('talkLayer', '42038')).toBe('');
      await pass(20);
    });

    it('shows no UI of a game that was left while it loaded', async () => {
      pfbm.async().ui('talkLayer').show().autoTop();
      removeBundle(getBundle('42038')!);
      await pass(20);
      expect([names(), pfbm.isShow('talkLayer')]).toEqual(['', false]);
    });

    it('shows a UI that comes late only in the scene that asked for it, and tells the player his news all the same', async () => {
      testBundle('hall', [screen('Mail', Mail), screen('messageBox1')]);
      const ask = () => {
        pfbm.async().ui(MAIL).show().callFun('setTitle', 'late').autoTop();
        pfbm.async().ui('messageBox1').show();
      };
      ask();
      enterScene('42038');
      await pass(20);
      expect([names(), taken(), pfbm.isShow(MAIL)]).toEqual(['messageBox1', '', false]);
      // From one table to the next, where another caller has the same UI open already.
      pfbm.async().ui(MAIL).show().callFun('setTitle', 'late');
      enterScene('42038');
      pfbm.async().ui(MAIL).show();
      await pass(20);
      expect([names(), taken()]).toEqual(['Mail', 'enable start']);
    });

    it('shows nothing that was made for another scene', async () => {
      await open('Mail');
      const mail = nodeOf('Mail');
      addPersistentRoot(mail);
      pfbm.async().ui(MAIL).hide();
      loadScene('42038');
      await pass(20);
      await open('Mail');
      expect([mail.active, pfbm.isShow(MAIL)]).toEqual([false, false]);
      removePersistentRoot(mail);
    });
  });

  it('builds the whole index again after the game was started anew', () => {
    pfbm.isLaunchGame = true;
    engineEvents.emit('game-inited');
    expect(pfbm.isLaunchGame).toBe(false);
  });

  describe('releasing prefabs', () => {
    let bundle: Bundle;
    const isLoaded = (name: string) => !!bundle.get(`res/ui/${name}`, 'prefab');
    beforeEach(async () => {
      bundle = testBundle('hall', [screen('Mail'), screen('Bag'), screen('mail/Letter')]);
      pfbm.findPrefabName();
      await open('Mail', 'Bag');
    });

    it('destroys hidden instances only, and frees what nobody refers to', async () => {
      expect(pfbm.destroyPfb('Mail')).toEqual({ path: 'res/ui/Mail', bundleName: 'hall', type: 1 });
      pfbm.closeView('Mail');
      expect(pfbm.destroyPfb('Mail').type).toBe(2);
      expect(pfbm.destroyPfb('Mail')).toEqual({ path: '', bundleName: '', type: 0 });
      bundle.get('res/ui/Mail', 'prefab')?.addRef();
      expect(pfbm.releasePfb('res/ui/Mail', 'hall')).toBe(false);
      bundle.get('res/ui/Mail', 'prefab')?.decRef(false);
      expect([pfbm.releasePfb('res/ui/Mail', 'hall'), isLoaded('Mail')]).toEqual([true, false]);
      expect(pfbm.releasePfb('res/ui/Mail', 'hall')).toBe(false);
    });

    it('frees the prefabs of UIs that were hidden long enough ago', async () => {
      pfbm.checkReleasePrefab({ newNode: nodeOf('Mail') });
      await pass(4000);
      pfbm.checkReleasePrefab({ newNode: nodeOf('Bag') });
      expect([isLoaded('Mail'), isLoaded('Bag')]).toEqual([true, true]);
      await pass(1500);
      pfbm.checkReleasePrefab({ newNode: nodeOf('Bag') });
      expect([isLoaded('Mail'), isLoaded('Bag')]).toEqual([false, true]);
      expect([...pfbm.pfbMap.keys()]).toEqual(['Bag']);
      // Shown again, it is no longer one of them.
      await open('Bag');
      pfbm.checkReleasePrefab({ newNode: new Node() }, 0);
      expect(isLoaded('Bag')).toBe(true);
    });

    it('frees by the release list of a module', async () => {
      ResourcesConfig.prefabRelease.hall = [{ path: 'Bag' }, { path: 'mail', type: 'dir' }];
      await open('Letter');
      for (const name of ['Mail', 'Bag', 'Letter']) pfbm.closeView(outsideName(name));
      for (const name of ['Mail', 'Bag', 'Letter']) {
        pfbm.releaseModule({ name, path: `res/ui/${name}`, bundleName: 'hall' }, 'hall');
      }
      expect([...pfbm.pfbMap.keys()]).toEqual(['Mail']);
      expect([isLoaded('Mail'), isLoaded('Bag'), isLoaded('mail/Letter')]).toEqual([true, false, false]);
      delete ResourcesConfig.prefabRelease.hall;
    });
  });
});
