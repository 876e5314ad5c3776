import { OfferView } from '#lobby/base/offer/index';

/** An offer that stands in a chain of them. A purchase leads that on. */
export abstract class ChainOffer extends OfferView {
  override hears() {
    return { callbackClose: this.callbackClose.bind(this) };
  }

  protected leaveBought(): void {
    if (!this.isValid) return;
    // The end of the showing forgets it.
    const { whenBought } = this;
    this.close();
    whenBought?.();
  }
}
