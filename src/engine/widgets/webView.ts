import { Component, component } from '../component';
import { getScene } from '../director';
import { worldBox } from '../geometry';
import { hitTest } from '../input/hitTest';
import { PageFrame } from '../input/pageFrame';
import { later } from '../later';
import type { Node } from '../node';
import { callHandler, type Handler } from './handler';

const frames = new WeakMap<WebView, PageFrame>();

/** The address when it is a web page's, also one given as a path on our own server. */
function pageAddress(url: string): URL | null {
  try {
    const address = new URL(url, globalThis.location?.href ?? 'http://localhost/');
    return /^https?:$/.test(address.protocol) ? address : null;
  } catch {
    return null;
  }
}

/** Whether a dialog or the like has opened in front of the node. */
function isCovered(node: Node): boolean {
  const { x, y, width, height } = worldBox(node);
  const middle = { x: x + width / 2, y: y + height / 2 };
  const top = hitTest(getScene()!, middle);
  return !!top && !node.isWithin(top);
}

/**
 * Shows a web page over the node. The node emits "loaded", "error" (an address that can't be shown) and "message" with
 * what the page posts to its parent.
 */
@component('WebView')
export class WebView extends Component {
  /** Receives the event's name and what the page posted. */
  on: Handler = '';
  private _url = '';

  get url() {
    return this._url;
  }
  set url(value: string) {
    if (value === this._url) return;
    this._url = value;
    if (this.life.loaded) this.open();
  }

  override onLoad(): void {
    this.open();
  }

  override onEnable(): void {
    this.frame?.show(true);
  }

  override lateUpdate(): void {
    if (!this.frame) return;
    this.frame.follow(this.node);
    // The page lies above the canvas, and would hide the buttons of what has opened in front of it.
    this.frame.makeWay(isCovered(this.node));
  }

  override onDisable(): void {
    this.frame?.show(false);
  }

  override onDestroy(): void {
    this.close();
  }

  private get frame() {
    return frames.get(this);
  }

  private open(): void {
    this.close();
    if (!this._url) return;
    const address = pageAddress(this._url);
    if (!address) {
      later(() => this.tell('error'));
    } else if (typeof document !== 'undefined') {
      const frame = new PageFrame(address, {
        loaded: () => this.tell('loaded'),
        message: data => this.tell('message', data),
      });
      frames.set(this, frame);
      frame.follow(this.node);
      frame.show(this.enabledInHierarchy);
    }
  }

  private close(): void {
    this.frame?.remove();
    frames.delete(this);
  }

  private tell(event: string, data?: unknown): void {
    if (!this.isValid) return;
    callHandler(this.node, this.on, event, data);
    this.node.emit(event, data);
  }
}
