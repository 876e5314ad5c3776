import { Component } from '#engine';
import {
  bus,
  busName,
  clearMembers,
  eventOf,
  isMember,
  join,
  leave,
  memberNames,
  setTag,
  slotOf,
  type Tag,
  tagged,
} from './members';
import { variantName } from './variantName';
import type { Hears, Send } from './views';

/** A class name, or class names with a tag each: a tag stands for one instance, at first use for the newest one. */
type Target = string | Record<string, Tag>;

/** What every component can do on the UI bus, on which views reach each other by class name. */
export interface UIBusMember {
  /** Calls `onListens` of the views with these class names. */
  emit: Send;
  /** Receives what is sent to the component's class, and looks it up in `hears`. */
  onListens(event: string, ...args: unknown[]): void;
  /** Puts the component on the bus. With `several` all instances of its class hear, otherwise the newest one. */
  activeUIEmit(several?: boolean): void;
  /** Takes the component off the bus. */
  clearUIEmit(): void;
  clearAllUIEmit(): void;
  /** Gives the component the bus's own `emit`, whatever its class has made of it. */
  initUIEmit(): void;
  /** The variant that a class name, written with a capital, means here and now. */
  checkUiName(name: string): string;
  setUIEmitKeyIdxByTag(event: string, tag: Tag): void;
  /** The place of the tag's instance among those that hear the event; without a tag that of this component. */
  getUIEmitKeyIdxByTag(event?: string, tag?: Tag): number;
  /** Both act on the whole shared bus, the lobby connection's messages included. */
  UIEmitPause(): void;
  UIEmitResume(): void;
}

declare module '#engine/component' {
  interface Component extends UIBusMember {
    /** The events that the view takes; all others pass it by. Its senders are checked against this. */
    hears?(): Hears;
    /** Called when the opening animation of the child "AniNode" is over, each time that the view is enabled. */
    onEnableAniFinish?(): void;
    /** Makes all instances of the class hear, not only the newest one. */
    _activeUIEmit_More?: boolean;
  }
}

const checkUiName = (name: string): string => variantName(name, isMember);

function call(target: string, method: string | string[], args: unknown[]): void {
  const name = checkUiName(busName(target));
  if (isMember(name)) bus.trigger(eventOf(name), method, args);
  else console.log(`【脚本】:"${name}" 不存在!!`);
}

function callTagged(target: string, tag: Tag, method: string | string[], args: unknown[]): void {
  const event = eventOf(checkUiName(busName(target)));
  const newest = bus._events.get(event)?.at(-1)?.context as Component | undefined;
  if (!newest) return;
  const known = tagged(event, tag);
  const view = known && slotOf(event, known) >= 0 ? known : newest;
  setTag(event, tag, view);
  bus.triggerByIdx(event, slotOf(event, view), method, args);
}

/** The bus as it is, without the compiler's checks. The target "all" means every view on it. */
export function emitUnchecked(
  target: Target | Target[],
  method: string | string[],
  ...args: unknown[]
): void {
  if (typeof target === 'string' && target.toLowerCase() === 'all') {
    for (const name of memberNames()) bus.trigger(eventOf(name), method, args);
    return;
  }
  for (const one of [target].flat()) {
    if (typeof one === 'string') call(one, method, args);
    else for (const name in one) callTagged(name, one[name], method, args);
  }
}

/** `emit` for a game's scene, where a plain name means that game's class alone. */
export const senderIn = <Scene extends string>() => emitUnchecked as Send<Scene>;

export const UIEmit: UIBusMember & ThisType<Component> = {
  emit: emitUnchecked as Send,
  onListens(event, ...args) {
    const events = this.hears?.();
    if (!events) console.log('onListens not found');
    else if (Object.hasOwn(events, event)) events[event](...(args as never[]));
  },

  activeUIEmit(several = false) {
    join(this, several || !!this._activeUIEmit_More);
  },
  clearUIEmit() {
    leave(this);
  },
  clearAllUIEmit: clearMembers,
  initUIEmit() {
    this.emit = UIEmit.emit;
  },

  checkUiName,
  setUIEmitKeyIdxByTag(event, tag) {
    setTag(event, tag, this);
  },
  getUIEmitKeyIdxByTag(event, tag) {
    const view = event !== undefined && tag !== undefined && tagged(event, tag);
    return slotOf(event ?? eventOf(busName(this.className)), view || this);
  },

  UIEmitPause: () => void bus.pause(),
  UIEmitResume: () => void bus.resume(),
};

Object.assign(Component.prototype, UIEmit);
