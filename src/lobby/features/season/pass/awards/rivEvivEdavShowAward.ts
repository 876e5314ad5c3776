import { component, fields, Node } from '#engine';
import { Closable } from '#framework/views/closable';
import { report } from '../events';
import { passes, RewardId } from '../records';
import { baseOf, bothOf, levelsOf, OVERVIEW_ORDER, tally } from '../rewards';
import { rivEvivEdavData } from '../rivEvivEdavData';
import { listRewards } from './Slot';

const BATCH = 4;

/** All that the season brings, without a pass and with one. */
@component('rivEvivEdavShowAward')
export class rivEvivEdavShowAward extends fields(Closable, {
  listContentBase: Node,
  listContentPremium: Node,
  listItem: Node,
}) {
  override start(): void {
    const levels = levelsOf(rivEvivEdavData.getActivePageData());
    const withPass = [
      { propid: RewardId.instantGold, propnum: passes.normal.gold },
      ...levels.flatMap(bothOf),
    ];
    listRewards(this.listContentBase, this.listItem, tally(levels.flatMap(baseOf), OVERVIEW_ORDER), BATCH);
    listRewards(this.listContentPremium, this.listItem, tally(withPass, OVERVIEW_ORDER), BATCH, true);
  }

  override onBtnClose(): void {
    report('SHOW_CLOSE');
    super.onBtnClose();
  }
}
