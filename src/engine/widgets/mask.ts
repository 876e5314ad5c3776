import { Changed } from '../changes';
import { Component, component } from '../component';

/** Shows of the node and everything below it only what lies within the node's box. */
@component('Mask')
export class Mask extends Component {
  private _shape: 'rect' | 'ellipse' = 'rect';

  get shape() {
    return this._shape;
  }
  set shape(value: 'rect' | 'ellipse') {
    this._shape = value;
    this.node?.touch(Changed.look);
  }
}
