import { fields } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { showRules } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showClearWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { LOADING } from '#lobby/base/entries/way';
import { buy, onArrival, refusesToSell } from '#lobby/base/purchase/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { passRules } from './passTexts';
import { type PassPage, playAwardController, type Tier } from './playAwardController';
import { SalesTicker } from './Ticker';

export const GOODS_NAME = '超值畅玩';
export const HEAD_FRAME = 120368;
const USES = 10000002;
const TIER_IDS = [1829, 1830, 1831];

function awardsOf({ uses, frameDays, bonusGold }: Tier) {
  const awards = [
    { key: USES, value: uses },
    { key: HEAD_FRAME, value: frameDays },
    { key: 'gold', value: bonusGold },
  ];
  return { isOrder: true, ...Object.fromEntries(awards.filter(({ value }) => value).entries()) };
}

/** What the lobby's offer of the play pass and the tables' have in common. */
export abstract class PassView extends fields(baseUI, { ticker: SalesTicker }) {
  /** The ids of its events; `tiers` in the order of the goods. */
  protected abstract readonly events: { shown: number; rules: number; tiers: number[] };
  protected page?: PassPage;

  override onEnable(): void {
    super.onEnable();
    onArrival(this, () => this.renew());
    reportEvent(this.events.shown, '主界面曝光');
  }

  onBtnInfo(): void {
    playClick();
    showRules(passRules(game => this.lists(game)));
    reportEvent(this.events.rules, '活动规则ICON点击');
  }

  /** Whoever has bought one of them can buy no other. */
  protected get tiers(): Product[] {
    return (this.page?.goods ?? []).map(({ goods }) => goods);
  }

  /** The page is there anew. */
  protected onRenewed(): void {}

  /** Whether the rules name a game. */
  protected lists(game: number): boolean {
    return !!HallData.getHasLoaclGame(game);
  }

  protected load(loaded: (page: PassPage) => void): void {
    showClearWaiting(LOADING);
    this.fetch(loaded);
  }

  protected buyTier(tier?: Tier): void {
    playClick();
    if (this.page?.buy) return showMessage('每次只能购买一种畅玩礼包哦~');
    if (refusesToSell(...this.tiers)) return;
    const hasBegun = buy(tier?.goods, {
      name: GOODS_NAME,
      paymode: HallData.getExchangeRechargeInfo(),
      waitText: '正在支付中~',
      waitSeconds: 15,
      arrived: () => tier && this.onArrived(tier),
    });
    const event = this.events.tiers[TIER_IDS.indexOf(Number(tier?.goods.id))];
    if (hasBegun && event) reportEvent(event, '购买按钮点击');
  }

  private onArrived(tier: Tier): boolean {
    HallData.setPlayAwardData({ cnt: tier.uses, sr: tier.level });
    showAwards(awardsOf(tier));
    UIEmit.emit('hallLeftPanel', 'onReqPlayAwardGiftPower');
    return true;
  }

  protected renew(): void {
    this.fetch(() => this.onRenewed());
  }

  private fetch(loaded: (page: PassPage) => void): void {
    playAwardController.getActivePageInfo((code, page, reply) => {
      hideWaiting();
      if (!this.isValid || !this.node.active) return;
      this.page = page;
      if (code === 0 && page) return loaded(page);
      showMessage(reply?.message || reply?.describe);
      this.close();
    });
  }
}
