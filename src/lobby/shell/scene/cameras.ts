import { Component, component, Frame, getScene, type Node, Sprite, snapshot } from '#engine';

const inScene = (name: string): Node | null => getScene()?.find(name) ?? null;

/** A part of the scene is drawn for as long as its camera is active. Undrawn, it costs nothing and lives on. */
@component('Camera')
export class Camera extends Component {
  /** Name of the node that it draws. */
  draws = '';

  override onEnable(): void {
    this.show(255);
  }

  override onDisable(): void {
    this.show(0);
  }

  private show(opacity: number): void {
    const part = inScene(this.draws);
    if (part) part.opacity = opacity;
  }
}

/** Takes a still picture of a part of the scene as soon as it becomes active, and lets it go in the end. */
@component('StillCamera')
export class StillCamera extends Component {
  takes = '';
  /** Name of the sprite that shows the picture. */
  shownBy = '';

  override onEnable(): void {
    const part = inScene(this.takes);
    const picture = part && snapshot(part);
    const sprite = this.sprite();
    if (picture && sprite) sprite.frame = new Frame(picture);
  }

  override onDisable(): void {
    const sprite = this.sprite();
    const picture = sprite?.frame?.picture;
    if (sprite) sprite.frame = null;
    picture?.release();
  }

  private sprite(): Sprite | null {
    return inScene(this.shownBy)?.getComponent(Sprite) ?? null;
  }
}
