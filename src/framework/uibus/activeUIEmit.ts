import { type Component, type ComponentClass, component, getScene } from '#engine';
import { ClipPlayer } from '#engine/animation/clips';
import { begin } from '#engine/lifecycle';
import { getSceneName } from '../bundles/sceneMemory';
import { SceneName } from '../config';
import './uiEmit';

type ViewClass = new (...args: any[]) => Component;
type Mark = <C extends ViewClass>(cls: C, context?: unknown) => C;

/**
 * Marks a view class: each instance is on the UI bus, under the name of its class, from its load to its end. With
 * `true` all instances hear what is sent there, otherwise the newest one does. Without an argument the class's static
 * `isMore` says which.
 */
export function activeUIEmit(several: boolean): Mark;
export function activeUIEmit<C extends ViewClass>(cls: C, context?: unknown): C;
export function activeUIEmit(what: boolean | ViewClass): unknown {
  if (typeof what === 'boolean') return (cls: ViewClass) => mark(cls, what);
  return mark(what);
}

Object.assign(globalThis, { activeUIEmit });

function mark(cls: ViewClass, several?: boolean): ViewClass {
  class OnBus extends cls {
    static busMark: unknown;
    declare static isMore?: boolean;

    override onLoad(): void {
      if (isOutermost(this)) {
        // Read this late because static fields get their values after the decorators have run.
        this.activeUIEmit(several ?? (this.constructor as typeof OnBus).isMore);
        this.initUIEmit();
      }
      super.onLoad?.();
    }

    override onEnable(): void {
      super.onEnable?.();
      if (!isOutermost(this)) return;
      if (this.onEnableAniFinish) awaitOpening(this);
      tellLobby(this);
    }

    override onDisable(): void {
      super.onDisable?.();
      if (isOutermost(this)) tellLobby(this);
    }

    override onDestroy(): void {
      if (isOutermost(this)) {
        if (getScene()?.isRunningRoot) tellLobby(this);
        this.clearUIEmit();
      }
      super.onDestroy?.();
    }
  }
  OnBus.busMark = OnBus;
  // A marked class may derive from another one. Its instances join once, by the latest marking.
  const isOutermost = (view: Component) => (view.constructor as typeof OnBus).busMark === OnBus;
  // A name given before the marking now means the marked class.
  if (Object.hasOwn(cls, 'componentName')) component((cls as unknown as ComponentClass).componentName)(OnBus);
  return OnBus;
}

function awaitOpening(view: Component): void {
  const player = view.node.getChildByName('AniNode')?.getComponent(ClipPlayer);
  const opened = () => begin(view, view.onEnableAniFinish);
  if (player?.hasPlayed) opened();
  else player?.once('finished', opened);
}

/** The lobby has a button of the mini-game host lying over the screen, which must not cover a view. */
function tellLobby(view: Component): void {
  if (getSceneName() === SceneName.hall) view.emit(SceneName.hall, 'checkWechatUserInfoButtonShowOrHide');
}
