import { Component, component, engineEvents, Sprite, visible } from '#engine';

/** Scales a picture up so far that it covers the whole screen. */
@component('Cover')
export class Cover extends Component {
  /** Keeps the upper edge in view, and cuts below what the screen has no room for. */
  keepsTop = false;

  override onEnable(): void {
    engineEvents.on('resize', this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    engineEvents.off('resize', this.refresh, this);
  }

  private refresh(): void {
    const frame = this.getComponent(Sprite)?.frame;
    const width = frame?.width ?? this.node.width;
    const height = frame?.height ?? this.node.height;
    const scale = Math.max(1, visible.width / width, visible.height / height);
    this.node.scale = scale;
    if (this.keepsTop) this.node.y = (visible.height - height * scale) / 2;
  }
}
