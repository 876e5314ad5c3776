import { pfbm } from '#framework/ui/pfbm';
import { baseUI } from '#framework/views/baseUI';

/** A screen of the match is new at each opening, so a late answer finds its asker gone. */
export abstract class MatchDialog extends baseUI {
  override onLoad(): void {
    super.onLoad();
    this.node.on('dismissed', this.close, this);
  }

  onClickClose(): void {
    this.close();
  }

  protected close(): void {
    pfbm.async().closeNode(this.node);
  }
}
