import { Component, component, fields, Label, Node } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showFace } from '#lobby/base/boxes/showFace';
import { playClick } from '#lobby/base/data/soundConfig';
import { AwardStatus } from '../records';
import { isTimed, type Reward } from '../rewards';
import { slotText } from '../texts';
import { claim } from './claiming';
import { rewardLook } from './faces';

/** Only on the track has a reward a status, and takes taps. */
export interface SlotReward extends Reward {
  awardid?: number;
  status?: number;
}

const COUNT_COLOR = { normal: '#24508F', premium: '#7C5C28' };
const CLAIMED_OPACITY = 110;

/** One slot with a reward. */
@component('rivEvivEdavAwardItem')
export class rivEvivEdavAwardItem extends fields(Component, {
  Sprite_animationAward: Node,
  Sprite_bg: Node,
  Sprite_bgPremium: Node,
  Sprite_icon: Node,
  Sprite_unknown: Node,
  Label_cnt: Label,
  Sprite_yj: Node,
  Label_yj: Label,
  Sprite_lock: Node,
  Sprite_get: Node,
  Button_get: Node,
}) {
  private reward?: SlotReward;

  initData(reward: SlotReward | undefined, isPremium = false): void {
    const before = this.reward?.propid;
    this.reward = reward;
    this.node.active = !!(reward?.propid && reward.propnum);
    if (!reward || !this.node.active) {
      this.reward = undefined;
      return;
    }
    this.Sprite_bg.active = !isPremium;
    this.Sprite_bgPremium.active = isPremium;
    this.Label_cnt.color = isPremium ? COUNT_COLOR.premium : COUNT_COLOR.normal;
    if (reward.propid !== before) this.showPicture(reward.propid);
    this.Sprite_yj.active = isTimed(reward.propid);
    (this.Sprite_yj.active ? this.Label_yj : this.Label_cnt).text = slotText(reward);
    this.Label_cnt.node.active = !this.Sprite_yj.active;
    this.showStatus(reward.status);
  }

  onBtnGetAwardAlone(): void {
    if (!this.reward) return;
    const { status, awardid = 0, propid, propnum } = this.reward;
    playClick();
    if (status === AwardStatus.locked) UIEmit.emit('rivEvivEdavLayer', 'updateBigAward', propid, propnum);
    else if (status === AwardStatus.claimable) claim(this, awardid);
  }

  private showPicture(propid: number): void {
    const look = rewardLook(propid);
    this.Sprite_unknown.active = !look.picture && !look.spine;
    showFace(this.Sprite_icon, look);
  }

  private showStatus(status?: number): void {
    const isClaimed = status === AwardStatus.claimed;
    this.Sprite_lock.active = status === AwardStatus.locked;
    this.Sprite_animationAward.active = status === AwardStatus.claimable;
    this.Sprite_get.active = isClaimed;
    this.Sprite_icon.opacity = isClaimed ? CLAIMED_OPACITY : 255;
    this.Button_get.active = status !== undefined && !isClaimed;
  }
}
