import { Component, component, engineEvents, Sprite, visible } from '#engine';

/** Scales a picture up so far that it covers the whole screen. */
@component('Cover')
export class Cover extends Component {
  onEnable(): void {
    engineEvents.on('resize', this.refresh, this);
    this.refresh();
  }

  onDisable(): void {
    engineEvents.off('resize', this.refresh, this);
  }

  private refresh(): void {
    const frame = this.getComponent(Sprite)?.frame;
    const width = frame?.width ?? this.node.width;
    const height = frame?.height ?? this.node.height;
    this.node.scale = Math.max(1, visible.width / width, visible.height / height);
  }
}
