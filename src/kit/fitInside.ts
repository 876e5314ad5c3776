import { Component, component } from '#engine';

/** Drawn art gets blurred beyond this. */
export const LARGEST = 1.3;

/** Makes the node as large as its parent has room for, in its own shape. */
@component('FitInside')
export class FitInside extends Component {
  largest = LARGEST;

  override onLoad(): void {
    this.node.on('size-changed', this.fit, this);
    this.node.parent!.on('size-changed', this.fit, this);
    this.fit();
  }

  override onDestroy(): void {
    this.node.parent?.off('size-changed', this.fit, this);
  }

  private fit(): void {
    const { height, parent, width } = this.node;
    if (width && height)
      this.node.scale = Math.min(parent!.width / width, parent!.height / height, this.largest);
  }
}
