import { OfferView } from '#lobby/base/offer/index';
import { inThisVisit } from '#session/visit';

/** An offer after a hand. */
export abstract class TableOffer extends OfferView {
  abstract onUpdateData(offer: unknown, bought?: () => void): void;

  override hears() {
    return { onUpdateData: this.onUpdateData.bind(this), callbackClose: this.callbackClose.bind(this) };
  }

  /** Goes at once, and lets the table go on when the reward has had so many ms to come. */
  protected leaveBought(delay: number): void {
    const { whenBought } = this;
    this.close();
    // Its own schedules end with it.
    if (whenBought) setTimeout(inThisVisit(whenBought), delay);
  }
}
