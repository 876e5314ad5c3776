import { Emitter } from './emitter';

/**
 * What happens to the engine as a whole: "before-scene-loading" (name), "before-scene-launch" (scene),
 * "after-scene-launch" (scene), "game-inited", "hide", "show", "resize" (the window or the design), "window-resize",
 * "key-down" and "key-up" (name of the key).
 */
export const engineEvents = new Emitter();

let isHidden = false;
engineEvents.on('hide', () => void (isHidden = true));
engineEvents.on('show', () => void (isHidden = false));
/** Nobody sees the page, as while the player is in another app. */
export const isPageHidden = (): boolean => isHidden;

let inited = false;

/** Calls back when the game has been initialised: at once when it already is, and again after every restart. */
export function onGameInited(fn: () => void): void {
  engineEvents.on('game-inited', fn);
  if (inited) fn();
}

export function announceGameInited(): void {
  inited = true;
  engineEvents.emit('game-inited');
}
