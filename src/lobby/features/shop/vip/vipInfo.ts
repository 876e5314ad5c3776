import { component, fields, Node, Toggle } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPropController } from '#lobby/base/props/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { eachDay } from '#session/newDay';
import { visitState } from '#session/visit';
import { CurLvPanel } from './curLvPanel';
import { VipLimitBuyLayer } from './vipLimitBuyLayer';
import { VipPowerLayer } from './vipPowerLayer';
import {
  askVipRecord,
  GRANTED,
  readDayState,
  readUpgradeState,
  readVipRecord,
  type VipRecord,
} from './vipRecord';

/** The screen opens again on the tab that was shown last. */
const shown = visitState(() => ({ packs: false }));

/** The membership: the player's level beside two tabs, one for what the levels bring and one for their packs. */
@activeUIEmit
@component('vipInfo')
export class VipInfo extends fields(baseUI, {
  contents: Node,
  packsTab: Toggle,
  curLvPanel: CurLvPanel,
  vipPowerLayer: VipPowerLayer,
  vipLimitBuyLayer: VipLimitBuyLayer,
}) {
  private vipData = readVipRecord({});

  override onLoad(): void {
    super.onLoad();
    lobbyAwardController.follow(this, {
      respVipInfo: reply => this.updateVipInfo(readVipRecord(reply)),
      respVipDayState: reply => {
        this.vipData.dayAwardState = readDayState(reply).dayAwardState;
      },
      respVipUpgradeState: reply => {
        this.vipData.upgradeAwardState = readUpgradeState(reply).upgradeAwardState;
      },
    });
  }

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods('vip特权');
  }

  override onEnableAniFinish(): void {
    eachDay(this, askVipRecord);
  }

  updateVipInfo(record: VipRecord): void {
    const isOpening = !this.contents.active;
    const isRaised = record.lv !== this.vipData.lv;
    this.vipData = record;
    this.contents.active = true;
    this.curLvPanel.setData(record);
    // A record that follows a purchase leaves him with the pack that he has bought.
    if (shown.packs === this.packsTab.isChecked) this.showTab(!isOpening && (shown.packs || !isRaised));
    else this.packsTab.isChecked = true;
    if (record.awardState !== GRANTED) return;
    showAwards({ [record.propid]: 1 });
    lobbyPropController.reqNewProp();
    reportEvent(TK_ID.ZW_TK_EVENT_VIP_WEEK_COUPON, '获得每周会员钻石抵扣券奖励');
  }

  onPanelBtn({ pressed }: Toggle): void {
    if (pressed) playClick();
    shown.packs = this.packsTab.isChecked;
    this.showTab();
  }

  private showTab(stays = false): void {
    const { vipLimitBuyLayer, vipPowerLayer } = this;
    if (shown.packs) reportEvent(TK_ID.ZW_TK_EVENT_BTN_VIP_INFO_LIMIT_BUY, '专属限购页签');
    vipPowerLayer.node.active = !shown.packs;
    vipLimitBuyLayer.node.active = shown.packs;
    (shown.packs ? vipLimitBuyLayer : vipPowerLayer).setData(this.vipData, stays);
    hideWaiting();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    vipInfo: VipInfo;
  }
}
