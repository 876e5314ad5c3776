/*
 * Tests the layer that lives through all scenes: what the back key does in the lobby and at a
 * table, and where a touch leaves ripples. A fake Android phone records the native calls and can
 * send results back. `enter` opens the layer in the loading scene and then changes the scene, so
 * the tests meet it as a survivor of that change.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Prefab } from '#engine';
import { outsideName } from '#framework/ui/names';
import { hosts } from '../../../practice/hosts/hosts';

vi.spyOn(console, 'log').mockImplementation(() => {});
/**
 * Must come before the dynamic imports below, so that those modules are asked for with the phone
 * in place. Static imports would be hoisted above this line.
 */
const phone = hosts.android();
const { Button, Component, component, getScene, keyboard, pointer, Prefab: Screen } = await import('#engine');
const { canvas, enterScene, pass, testBundle, useHeadlessEngine } = await import('#engine/testing');
const { BaoTiLeiXingID, GameConfig } = await import('#framework/config/index');
const { pfbm } = await import('#framework/ui/pfbm');
const { activeUIEmit } = await import('#framework/uibus/activeUIEmit');
const { Util } = await import('#framework/util');
const { default: clickEffect } = await import('./ClickEffectScreen');
const { default: layer } = await import('./PersistRootNodeLayerScreen');

const screen = (name: string, content: Prefab = new Screen('node', { name }, [])) => ({
  path: `res/ui/${name}`,
  kind: 'prefab' as const,
  content,
});

/**
 * Empties the record while reading it, so a call tells only what has happened since the one
 * before.
 */
const nativeCalls = () => phone.calls.splice(0).map(({ method, text }) => `${method} ${text}`.trim());
/**
 * The layer listens for the release of the key, so no press is needed. The 20 ms let a popup
 * finish closing.
 */
const pressBack = async () => {
  keyboard('up', 'Escape');
  await pass(20);
};

useHeadlessEngine();
beforeEach(async () => {
  enterScene('loading');
  testBundle('loadingUI', [
    screen('PersistRootNodeLayer', layer as Prefab),
    screen('clickEffect', clickEffect as Prefab),
  ]);
  testBundle('hall', [screen('Mail'), screen('Shop')]);
});
// The skin and the popup map are shared by all tests and would otherwise leak into the next one.
afterEach(async () => {
  pfbm.releaseAll();
  pfbm.clearPopPfbMap();
  GameConfig.skinId = BaoTiLeiXingID.TROV;
  await pass(20);
});

/** Opens the layer as the login view does, and goes on to another scene. */
async function enter(scene: string, skinId: number = BaoTiLeiXingID.DVSK): Promise<void> {
  // Has to be set before the layer opens: `start` asks isSkin once to decide whether to listen for
  // touches.
  GameConfig.skinId = skinId;
  pfbm.async().ui('PersistRootNodeLayer').show().setPersistRootNode();
  await pass(50);
  enterScene(scene);
  pfbm.findPrefabName();
  await pass(50);
}

describe("the phone's back key", () => {
  beforeEach(() => {
    // With this function on the phone, leaveApp takes the native way instead of asking the lobby.
    phone.functions.set('exit', () => undefined);
    // Throws away the calls recorded so far.
    nativeCalls();
  });

  it('closes the popups of the lobby from the top and then asks the phone to leave', async () => {
    await enter('hall');
    for (const ui of ['Mail', 'Shop']) {
      pfbm.async().ui(outsideName(ui)).show().autoTop();
      await pass(20);
    }
    const open = () => ['Mail', 'Shop'].filter(ui => pfbm.isShow(outsideName(ui)));
    // Shop was opened last and goes first, then Mail. Only the third press finds no popup and
    // reaches leaveApp.
    await pressBack();
    expect(open()).toEqual(['Mail']);
    await pressBack();
    expect([open(), nativeCalls()]).toEqual([[], []]);
    await pressBack();
    expect(nativeCalls()).toEqual(['callFunction {"functionName":"exit"}']);
    // onNativeExit hears this result too, but acts on 112 alone.
    phone.emit(102);
    expect(nativeCalls()).toEqual([]);
    phone.emit(112);
    expect(nativeCalls()).toEqual(['exit']);
  });

  it('does not leave while a screen is still to come', async () => {
    await enter('hall');
    pfbm.async().ui(outsideName('Shop')).show();
    // Sent without a pause after the show, so Shop is still in waitShowMap and the key does
    // nothing.
    keyboard('up', 'Escape');
    await pass(20);
    expect([pfbm.isShow(outsideName('Shop')), nativeCalls()]).toEqual([true, []]);
  });

  it('has the lobby ask when the phone does not', async () => {
    phone.functions.delete('exit');
    const leave = vi.fn();
    @activeUIEmit
    @component('Hall')
    class Hall extends Component {
      /**
       * Takes whatever the bus sends to the lobby, with the method's name as first argument.
       */
      override onListens = leave;
    }
    await enter('hall');
    canvas().addComponent(Hall);
    await pressBack();
    const [message, agree] = leave.mock.calls.find(([method]) => method === 'onGameExitTips') ?? [];
    expect([message, nativeCalls()]).toEqual(['onGameExitTips', []]);
    // This is the function that leaveApp sent along; it ends in Util.exit.
    agree();
    expect(nativeCalls()).toEqual(['exit']);
  });

  it("is the game's own exit at a table", async () => {
    const exitGame = vi.fn();
    Util.setGameExitCallback(exitGame);
    // A scene that is neither lobby nor login leads onMobileBack straight to Util.gameExit.
    await enter('42038');
    await pressBack();
    // Cleared before the checks, so that a failed one does not leave it to later tests.
    Util.setGameExitCallback(null);
    expect(exitGame).toHaveBeenCalledOnce();
    expect(nativeCalls()).toEqual([]);
  });
});

describe('a touch', () => {
  const ripples = () => [...pfbm.pfbMap.keys()].filter(key => key.startsWith('clickEffect'));

  // Ripples need both an edition without a skin and the lobby or login scene. At the table
  // onGlobalTouchEvent returns early; with a skin the listener is not even added.
  it.each([
    ['the collection edition', BaoTiLeiXingID.TROV, 'hall', 3],
    ['the collection edition', BaoTiLeiXingID.TROV, '42038', 0],
    ['an edition with a skin', BaoTiLeiXingID.DVSK, 'hall', 0],
  ])('of %s (%i) in "%s" shows %i ripples and still reaches the button', async (_, skin, scene, count) => {
    await enter(scene, skin);
    const taps = vi.fn();
    canvas().addComponent(Button, { on: taps });
    for (const x of [-200, 0, 200]) {
      pointer('start', 1, x, 50);
      pointer('end', 1, x, 50);
      await pass(40);
    }
    expect(taps).toHaveBeenCalledTimes(3);
    // clickCount starts at 0 in a fresh layer, so three touches give the suffixes 1, 2 and 3.
    expect(ripples()).toEqual([1, 2, 3].slice(0, count).map(n => `clickEffect${n}`));
    if (count) {
      const ripple = pfbm.pfbMap.get('clickEffect3')?.getChildByName('clickEffectAniNode');
      expect(ripple).toMatchObject({ x: 200, y: 50 });
    }
    // Long enough for the animations to end, after which each ripple destroys its own instance.
    await pass(1000);
    expect(ripples()).toEqual([]);
    expect(getScene()?.find('clickEffect')).toBeNull();
  });
});
