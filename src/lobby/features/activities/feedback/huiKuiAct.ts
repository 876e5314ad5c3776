import { Button, component, fields, Label, Node, ScrollView } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { showRules } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { onArrival, refreshPurse } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { showTasks } from '#lobby/base/tasks/index';
import { CLAIMING } from '#lobby/base/tasks/taskAwards';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { keepAsking } from '#session/links/keepAsking';
import { onNewDay } from '#session/newDay';
import { ChargeAward, ChooseChargeAward } from './chargeAward';
import { type Activities, huiKuiActController } from './huiKuiActController';
import { isClaimable, loginFaces, markClaimed, periodText, rewardMap, taskFaces } from './lineRules';
import { type Claimed, Line, type LineRecord } from './lines';

const RULES = [
  '1. 登录奖励：按活动期间的登录天数计算，每登录一天可领取一份奖励。',
  '2. 充值奖励：按活动期间的累计充值金额计算，每个账号仅可领取一个档位，领取低档位后无法再领取高档位，请慎重选择。',
  '3. 任务奖励：按当日任务进度发放，每个任务每个账号每天限领一次，进度不累计，每日0点重置。',
  '4. 话费奖励以“福卡”发放，可在商城兑换话费券，100福卡可兑换1元话费券。',
  '活动最终解释权归《Veltrano》所有',
];

function onClaimTapped(): void {
  playClick();
  reportEvent(TK_ID.ZW_TK_EVENT_BTN_FREE_WEEK_CARD, '点击免费福利周卡奖励');
}

/** A tab for each line of awards that runs. */
@activeUIEmit
@component('huiKuiAct')
export class HuiKuiAct extends fields(baseUI, {
  tabs: Node,
  loading: Node,
  period: Label,
  rowsTab: Node,
  rows: ScrollView,
  btnAll: Button,
  chargeTab: ChargeAward,
  chooseLayer: ChooseChargeAward,
}) {
  private line = Line.login;
  /** Each is fetched once in an opening. */
  private records: Partial<Record<Line, LineRecord>> = {};

  override onEnable(): void {
    super.onEnable();
    this.records = {};
    this.chooseLayer.node.active = false;
    huiKuiActController.follow(this, {
      getAllActInfo: activities => (activities.length ? this.showTabs(activities) : this.tellEnd()),
    });
    const { activities } = huiKuiActController.known;
    if (!activities.length) {
      showMessage('获取信息失败，请稍后再试~');
      return this.close();
    }
    this.showTabs(activities);
    this.loading.active = false;
    if (activities[0].amid in Line) this.select(activities[0].amid);
    const renew = () => {
      this.records = {};
      this.select(this.line);
    };
    onNewDay(this, () => {
      renew();
      huiKuiActController.getAllActInfo();
    });
    // The lobby's entry asks for the dots.
    onArrival(this, renew);
  }

  onBtnLeft(_touch: unknown, line: Line): void {
    playClick();
    this.select(line);
  }

  onBtnGetAward(_touch: unknown, key: number): void {
    onClaimTapped();
    this.claim(key);
  }

  onBtnGetAllAward(): void {
    onClaimTapped();
    this.claim();
  }

  onBtnGetTier(): void {
    onClaimTapped();
    const tier = this.bestTier();
    if (tier) this.chooseLayer.showScene(tier, this.records[Line.charge]?.chargeTotal ?? 0);
  }

  onBtnOk(): void {
    playClick();
    const tier = this.bestTier();
    if (tier) this.claim(tier.key);
  }

  onBtnGoGame(): void {
    playClick();
    this.emit('hallBottom', 'quickStartGame', GameIDList.VQSK);
  }

  onBtnOpenRule(): void {
    playClick();
    showRules(RULES);
  }

  onBtnGoEShop(): void {
    playClick();
    openFeature('ExchangeLayer');
  }

  /** Shows a line's record, if that line is still the chosen one. */
  showRecord(line: Line, record: LineRecord): void {
    this.records[line] = record;
    if (line !== this.line) return;
    this.loading.active = false;
    this.period.text = periodText(record);
    this.chargeTab.node.active = line === Line.charge;
    this.rowsTab.active = line !== Line.charge;
    if (line === Line.charge) return this.chargeTab.updateChargeAwardInfo(record);
    showTasks(this.rows.content, (line === Line.login ? loginFaces : taskFaces)(record.awardList));
    this.rows.scrollToTop();
    this.btnAll.interactable = record.awardList.some(isClaimable);
  }

  /** The last day has ended while he was here. */
  private tellEnd(): void {
    showMessage('活动已结束');
    this.close();
  }

  private showTabs(activities: Activities): void {
    for (const { amid, red } of activities) {
      const tab = this.tabs.getChildByName(Line[amid]);
      if (!tab) continue;
      tab.active = true;
      tab.find('redPoint')!.active = red > 0;
    }
  }

  private select(line: Line): void {
    this.line = line;
    for (const tab of this.tabs.children) {
      tab.find('chosen')!.active = tab.name === Line[line];
      tab.getComponent(Button)!.interactable = tab.name !== Line[line];
    }
    this.loading.active = true;
    this.rowsTab.active = this.chargeTab.node.active = false;
    const kept = this.records[line];
    if (kept) return this.showRecord(line, kept);
    keepAsking(this, () =>
      huiKuiActController.getActInfo(line, ({ code, data }) => {
        if (this.isValid && code === 0 && data) this.showRecord(line, data);
      }),
    );
  }

  private bestTier() {
    return this.records[Line.charge]?.awardList.filter(isClaimable).at(-1);
  }

  private claim(key?: number): void {
    const { line } = this;
    showWaiting(CLAIMING);
    huiKuiActController.getActAward(line, key, ({ code, data, message, describe }) => {
      hideWaiting();
      if (!this.isValid) return false;
      if (code !== 0) showMessage(message || describe);
      else if (data) this.onClaimed(line, data);
    });
  }

  private onClaimed(line: Line, claimed: Claimed): void {
    const record = this.records[line];
    if (record) {
      markClaimed(line, record, claimed);
      this.showRecord(line, record);
    }
    this.chooseLayer.close();
    showAwards(rewardMap(claimed.senditems));
    refreshPurse();
    huiKuiActController.getAllActInfo();
  }

  override close(): void {
    huiKuiActController.getAllActInfo();
    super.close();
  }
}
