import { pfbm } from '#framework/ui/pfbm';
import { baseUI } from '#framework/views/baseUI';
import { playClick } from '#lobby/base/data/soundConfig';

/** A dialog that lives from its opening to its closing. The back key, which only hides a popup, closes it too. */
export abstract class TreasureDialog extends baseUI {
  override onLoad(): void {
    super.onLoad();
    this.node.on('dismissed', () => this.close());
  }

  onBtnClose(): void {
    playClick();
    this.close();
  }

  protected close(): void {
    pfbm.async().closeNode(this.node);
  }
}
