import { component, type Node } from '#engine';
import '../uibus/uiEmit';
import { SceneName } from '../config';
import { isWeChatMode } from '../util/builds';
import { Closable } from './closable';
import { namedNodes } from './namedNodes';

/** The base of the lobby's and the login scene's views. */
@component('baseUI')
export class baseUI extends Closable {
  /** The nodes whose names contain "ZW_", by name, and the view's own one as `__RootNode`. */
  csbNodes: Record<string, Node> = {};
  /** Covers the whole lobby, which then need not be drawn. */
  isFullScreen = false;
  /** Comes to the top whenever it is enabled. */
  isAutoTop = true;

  constructor() {
    super();
    // Only views that are marked for the UI bus send on it: the marking puts `emit` back.
    (this as { emit?: unknown }).emit = undefined;
  }

  override onLoad(): void {
    this.csbNodes = { __RootNode: this.node, ...namedNodes(this.node) };
  }

  override onEnable(): void {
    if (this.isAutoTop && !isWeChatMode()) this.toTop();
    if (this.isFullScreen) this.emit?.(SceneName.hall, 'hideLobbyNode');
  }

  override start(): void {}

  override onDisable(): void {
    if (this.isFullScreen) this.emit?.(SceneName.hall, 'showLobbyNode');
  }

  override onDestroy(): void {}

  private toTop(): void {
    if (this.node.parent) this.node.setSiblingIndex(-1);
    else console.log('未找到父节点');
  }
}
