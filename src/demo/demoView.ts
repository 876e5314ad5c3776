import { component } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { baseUI } from '#framework/views/baseUI';

/** A dialog that only closes. */
@component('DemoView')
export class DemoView extends baseUI {
  onBtnClose(): void {
    pfbm.async().ui(this.node.name).aniHide();
  }

  onChange(): void {}
}
