import { component, fields, type Touch } from '#engine';
import { showTip } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { refreshPurse } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { AwardPlate } from './awardPlate';
import { LevelPager } from './levelPager';
import { PrivilegeRows } from './privilegeRows';
import { type Privilege, privilegesOf } from './privileges';
import { type Award, askVip, claimAward, TAKEN } from './vipRecord';

/** Where the feedback screen files a member's wish. */
const WISH = { questionType: 4, game: 1 };

/** The privileges of each level, with its daily award and the one for reaching it. */
@component('vipPowerLayer')
export class VipPowerLayer extends fields(LevelPager, {
  privileges: PrivilegeRows,
  dayAward: AwardPlate,
  upAward: AwardPlate,
}) {
  protected readonly titleEnd = '专享特权';
  private shown: Privilege[] = [];

  onItemClickBtn(_: Touch | null, row: number): void {
    const { isOnRequest, tip } = this.shown[row];
    if (isOnRequest && this.isReached && HallData.getExchangeShowVisivle()) offerService();
    else this.privileges.showTip(row, tip);
  }

  onGetDayAwardBtn(): void {
    playClick();
    claimAward('setDayAwardInfo', {}, award => {
      this.record.dayAwardState = TAKEN;
      askVip('getDayAwardState');
      this.receive(award);
    });
  }

  onGetUpLvAwardBtn(): void {
    playClick();
    const lv = this.level;
    claimAward('setUpgradeAwardInfo', { lv }, award => {
      this.record.upgradeAwardState[lv - 1] = TAKEN;
      askVip('getUpgradeAwardState');
      this.receive(award);
    });
  }

  protected drawPage(): void {
    this.shown = privilegesOf(this.level, this.record, HallData.getLobbyUserAwardInfo().awardList);
    this.privileges.show(this.shown, this.isReached);
    this.drawAwards();
  }

  private drawAwards(): void {
    const { level, isReached } = this;
    const { lv, awardInfo, dayAwardState, upgradeAwardState } = this.record;
    this.dayAward.show(awardInfo.vipDayAward[level - 1], {
      isReached,
      isDue: lv === level,
      isTaken: dayAwardState === TAKEN,
    });
    this.upAward.show(awardInfo.vipUpgradeAward[level - 1], {
      isReached,
      isDue: isReached,
      isTaken: upgradeAwardState[level - 1] === TAKEN,
    });
  }

  private receive(award: Award): void {
    refreshPurse();
    showAwards(award);
    if (this.isValid) this.drawAwards();
  }
}

function offerService(): void {
  const contact = () =>
    openFeature('feedback').callFun('setContactServicePanelData', WISH.questionType, WISH.game);
  const looks = { btnOkText: '确定前往', titleText: '定制特权', showCloseBtn: true };
  showTip('您可联系客服，在领奖中上架专属商品，是否联系客服？', looks, contact);
}
