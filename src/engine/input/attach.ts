import type { Point } from '../placed';
import { visible } from '../screen';
import { keyboard } from './keys';
import { type PointerPhase, pointer } from './pointer';
import { wheel } from './wheel';

const phases: Record<string, PointerPhase> = {
  pointerdown: 'start',
  pointermove: 'move',
  pointerup: 'end',
  pointercancel: 'cancel',
  pointerleave: 'cancel',
};

/** Some browsers count the way of a mouse wheel in lines of text; this many pixels make one. */
const LINE = 32;

const isField = (target: unknown): target is HTMLElement =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

/** Feeds what happens on the page's canvas and keyboard to the engine. */
export function attachInput(element: HTMLElement): void {
  const placeOf = ({ offsetX, offsetY }: MouseEvent): Point => ({
    x: (offsetX - element.clientWidth / 2) / visible.scale,
    y: (element.clientHeight / 2 - offsetY) / visible.scale,
  });

  const follow = (event: PointerEvent) => {
    const phase = phases[event.type];
    if (phase === 'start') {
      if (event.button !== 0) return;
      // Phones leave an open text field alone when the player taps beside it.
      if (isField(document.activeElement)) document.activeElement.blur();
      element.setPointerCapture(event.pointerId);
    }
    const { x, y } = placeOf(event);
    pointer(phase, event.pointerId, x, y);
  };
  for (const type in phases) element.addEventListener(type, follow as EventListener);
  const turn = (event: WheelEvent) => {
    const unit = (event.deltaMode === WheelEvent.DOM_DELTA_LINE ? LINE : 1) / visible.scale;
    wheel(placeOf(event), event.deltaX * unit, event.deltaY * unit);
  };
  element.addEventListener('wheel', turn, { passive: true });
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
