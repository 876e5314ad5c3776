import { component } from '#engine';
import { baseUI } from '#framework/views/baseUI';

/** A dialog that only closes. */
@component('DemoView')
export class DemoView extends baseUI {
  onChange(): void {}
}
