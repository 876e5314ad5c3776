import type { Node } from '../node';
import { dotSpacing } from '../text/passwordDots';
import { FONT_FAMILY } from '../text/style';
import { layOver } from './overNode';

export type FieldKind = 'any' | 'number' | 'phone' | 'multi-line';

export interface FieldLook {
  kind: FieldKind;
  password: boolean;
  maxLength: number;
  fontSize: number;
  color: string;
  /** Room left and right of the text. */
  padding: number;
}

export interface FieldEvents {
  /** Answers the text as it was accepted. */
  typed(text: string): string;
  returned(): void;
  /** On to the next field, or with -1 back to the one before. */
  goesOn(step: 1 | -1): void;
  left(): void;
}

/** The page's own text field, which lies over an edit box while the player types. */
export class TextField {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;

  constructor(text: string, look: FieldLook, events: FieldEvents) {
    const element = document.createElement(look.kind === 'multi-line' ? 'textarea' : 'input');
    this.element = element;
    if (element instanceof HTMLInputElement) element.type = look.password ? 'password' : 'text';
    element.inputMode = look.kind === 'number' ? 'decimal' : look.kind === 'phone' ? 'tel' : 'text';
    element.autocomplete = 'off';
    if (look.maxLength) element.maxLength = look.maxLength;
    element.value = text;
    Object.assign(element.style, {
      boxSizing: 'border-box',
      // Browsers set letters a little lower than the canvas does.
      margin: '-0.09em 0 0',
      padding: `${look.kind === 'multi-line' ? look.padding / 2 : 0}px ${look.padding}px`,
      border: '0',
      outline: '0',
      resize: 'none',
      background: 'transparent',
      color: look.color,
      font: `${look.fontSize}px/1.3 ${FONT_FAMILY}`,
      userSelect: 'text',
    });
    if (look.password) this.showOnlyCaret(look.fontSize);
    this.listen(events);
  }

  /** The dots stay the scene's: a browser's look different, and a tap would find others than the player sees. */
  private showOnlyCaret(fontSize: number): void {
    const { element } = this;
    const letterSpacing = `${dotSpacing(fontSize)}px`;
    Object.assign(element.style, { webkitTextFillColor: 'transparent', letterSpacing });
    // On a phone the tap that opens the field goes on as a mouse press on it, which would put the caret among the dots.
    const toEnd = () => element.setSelectionRange(element.value.length, element.value.length);
    element.addEventListener('mouseup', toEnd, { once: true });
    element.addEventListener('pointerdown', () => element.removeEventListener('mouseup', toEnd));
  }

  private listen(events: FieldEvents): void {
    const { element } = this;
    const read = () => {
      const accepted = events.typed(element.value);
      if (accepted !== element.value) element.value = accepted;
    };
    // What an input method is still composing is no text yet, and must not be changed under its hands.
    element.addEventListener('input', event => (event as InputEvent).isComposing || read());
    element.addEventListener('compositionend', read);
    element.addEventListener('keydown', event => {
      const { key, isComposing, keyCode, shiftKey } = event as KeyboardEvent;
      // Some browsers end the composing before they report the key that ended it, under this code.
      if (isComposing || keyCode === 229) return;
      if (key === 'Escape') events.left();
      if (key === 'Tab') {
        event.preventDefault();
        events.goesOn(shiftKey ? -1 : 1);
      }
      if (key === 'Enter' && element instanceof HTMLInputElement) events.returned();
    });
    element.addEventListener('blur', () => events.left());
  }

  /** Must run while the player's tap is being handled, or phones show no keyboard. */
  open(node: Node): void {
    document.body.append(this.element);
    this.follow(node);
    this.element.focus({ preventScroll: true });
  }

  follow(node: Node): void {
    layOver(this.element, node, 'design');
  }

  close(): void {
    this.element.remove();
    // Phones leave the page shifted that they moved up for the keyboard.
    scrollTo(0, 0);
  }
}
