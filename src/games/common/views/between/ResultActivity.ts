import { Component, fields } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { isAnyShowing } from '../../model/between/dialogs';
import { Offers } from '../../model/between/Offers';
import type { Side } from '../../model/between/side';
import { TopUp } from '../../model/between/TopUp';
import { isReplay } from '../../model/replay/isReplay';
import { Timers } from '../../model/Timers';
import { StartLimit } from './StartLimit';

/** Puts the lobby's offers before the player between two hands, and the table's clock above them. */
export abstract class ResultActivity extends fields(Component, { startLimit: StartLimit }) {
  protected abstract readonly side: Side;
  private timers!: Timers;
  private offers!: Offers;
  private topUp!: TopUp;

  override hears() {
    return {
      onWinLost: (): void => this.offers.afterHand(),
      onCheckEndGame: (): void => this.offers.rescue(),
      onPopContinueBtn: (): void => this.offers.afterContinue(),
      onPlayAward: (): void => this.topUp.ask(),
      endOffers: (): void => this.offers.stop(),
    };
  }

  override onListens(event: string, ...args: unknown[]): void {
    if (!isReplay()) super.onListens(event, ...args);
  }

  override onLoad(): void {
    this.timers = new Timers();
    this.offers = new Offers(this.side);
    this.topUp = new TopUp(this.side, this.timers);
    this.startLimit.left = () => (this.isClockCovered() ? this.side.startLeft() : 0);
  }

  override start(): void {
    pfbm.async().ui('resultActivity').top();
    this.side.controller.follow(this, { respPlayAwardGet: (members: string) => this.topUp.take(members) });
  }

  override onDestroy(): void {
    this.offers.close();
    this.timers.cancel();
  }

  protected isClockCovered(): boolean {
    return isAnyShowing();
  }
}
