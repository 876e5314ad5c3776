import { component, fields, Node, type Toggle } from '#engine';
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

/** The membership: the player's level beside two tabs, one for what the levels bring and one for their packs. */
@activeUIEmit
@component('vipInfo')
export class VipInfo extends fields(baseUI, {
  contents: Node,
  curLvPanel: CurLvPanel,
  vipPowerLayer: VipPowerLayer,
  vipLimitBuyLayer: VipLimitBuyLayer,
}) {
  private showsPacks = false;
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
    askVipRecord();
  }

  updateVipInfo(record: VipRecord): void {
    this.vipData = record;
    this.contents.active = true;
    this.curLvPanel.setData(record);
    this.showTab();
    if (record.awardState !== GRANTED) return;
    showAwards({ [record.propid]: 1 });
    lobbyPropController.reqNewProp();
    reportEvent(TK_ID.ZW_TK_EVENT_VIP_WEEK_COUPON, '获得每周会员钻石抵扣券奖励');
  }

  onPanelBtn({ node }: Toggle): void {
    playClick();
    this.showsPacks = node.name === 'packsTab';
    this.showTab();
  }

  private showTab(): void {
    const { showsPacks, vipLimitBuyLayer, vipPowerLayer } = this;
    if (showsPacks) reportEvent(TK_ID.ZW_TK_EVENT_BTN_VIP_INFO_LIMIT_BUY, '专属限购页签');
    vipPowerLayer.node.active = !showsPacks;
    vipLimitBuyLayer.node.active = showsPacks;
    (showsPacks ? vipLimitBuyLayer : vipPowerLayer).setData(this.vipData);
    hideWaiting();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    vipInfo: VipInfo;
  }
}
