import { visible } from '../screen';
import { keyboard } from './keys';
import { type PointerPhase, pointer } from './pointer';

const phases: Record<string, PointerPhase> = {
  pointerdown: 'start',
  pointermove: 'move',
  pointerup: 'end',
  pointercancel: 'cancel',
  pointerleave: 'cancel',
};

const isField = (target: unknown): target is HTMLElement =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

/** Feeds what happens on the page's canvas and keyboard to the engine. */
export function attachInput(element: HTMLElement): void {
  const follow = (event: PointerEvent) => {
    const phase = phases[event.type];
    if (phase === 'start') {
      if (event.button !== 0) return;
      // Phones leave an open text field alone when the player taps beside it.
      if (isField(document.activeElement)) document.activeElement.blur();
      element.setPointerCapture(event.pointerId);
    }
    const x = event.offsetX - element.clientWidth / 2;
    const y = element.clientHeight / 2 - event.offsetY;
    pointer(phase, event.pointerId, x / visible.scale, y / visible.scale);
  };
  for (const type in phases) element.addEventListener(type, follow as EventListener);
  // A long press must not open the browser's own menu.
  element.addEventListener('contextmenu', event => event.preventDefault());

  /** A key that a text field has taken is none of the game's, even if the field is gone when it is let go. */
  const held = new Set<string>();
  addEventListener('keydown', ({ key, repeat, target }) => {
    if (repeat || isField(target)) return;
    held.add(key);
    keyboard('down', key);
  });
  addEventListener('keyup', ({ key }) => {
    if (held.delete(key)) keyboard('up', key);
  });
}
