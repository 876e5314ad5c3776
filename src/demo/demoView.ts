import { component } from '#engine';
import type { UIName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { baseUI } from '#framework/views/baseUI';

/** A dialog that only closes. */
@component('DemoView')
export class DemoView extends baseUI {
  onBtnClose(): void {
    pfbm
      .async()
      .ui(this.node.name as UIName)
      .aniHide();
  }

  onChange(): void {}
}
