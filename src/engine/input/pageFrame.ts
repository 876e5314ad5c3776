import type { Node } from '../node';
import { layOver } from './overNode';

export interface FrameEvents {
  loaded(): void;
  message(data: unknown): void;
}

/** Another page in a sandboxed frame above the canvas. */
export class PageFrame {
  private readonly element = document.createElement('iframe');
  private readonly hear: (event: MessageEvent) => void;

  constructor(address: URL, events: FrameEvents) {
    const { element } = this;
    // A page of our own origin could lift its sandbox if it kept that origin.
    const isForeign = address.origin !== location.origin;
    element.setAttribute(
      'sandbox',
      `allow-scripts allow-forms allow-popups${isForeign ? ' allow-same-origin' : ''}`,
    );
    const origin = isForeign ? address.origin : 'null';
    this.hear = event => {
      if (event.source === element.contentWindow && event.origin === origin) events.message(event.data);
    };
    addEventListener('message', this.hear);
    element.addEventListener('load', () => events.loaded());
    element.style.border = '0';
    // Without a graphics card Chromium leaves a hole in the canvas, upside down, for a frame that is fully opaque.
    element.style.opacity = '0.99';
    element.src = address.href;
    document.body.append(element);
  }

  follow(node: Node): void {
    layOver(this.element, node, 'page');
  }

  /** A hidden page goes on running. */
  show(isShown: boolean): void {
    this.element.style.display = isShown ? 'block' : 'none';
  }

  /** It keeps its size, which a page may read while it loads. */
  makeWay(isCovered: boolean): void {
    this.element.style.visibility = isCovered ? 'hidden' : 'visible';
  }

  remove(): void {
    removeEventListener('message', this.hear);
    this.element.remove();
  }
}
