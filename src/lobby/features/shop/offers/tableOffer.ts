import { OfferView } from '#lobby/base/offer/index';
import { refreshPurse } from '#lobby/base/purchase/index';

/** An offer after a hand. It comes again and again, so it is only hidden. */
export abstract class TableOffer extends OfferView {
  abstract onUpdateData(offer: unknown, bought?: () => void): void;

  override hears() {
    return { onUpdateData: this.onUpdateData.bind(this), callbackClose: this.callbackClose.bind(this) };
  }

  /** Goes at once, and lets the table go on when the reward has had so many ms to come. */
  protected leaveBought(delay: number): void {
    const { whenBought } = this;
    this.leave();
    // A hidden view's own schedules stand still.
    setTimeout(() => {
      if (!this.isValid) return;
      whenBought?.();
      refreshPurse();
    }, delay);
  }

  protected override leave(): void {
    this.node.active = false;
  }
}
