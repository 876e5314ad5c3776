import { component, fields, Label, Node, Toggle, type Touch } from '#engine';
import * as read from '#framework/format/read';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { showRules, showSpecialBox } from '#lobby/base/boxes/showSpecialBox';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { OfferView, PriceTag } from '#lobby/base/offer/index';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { askForShop, keepFresh, refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { showTasks } from '#lobby/base/tasks/index';
import { awardMap } from '#lobby/base/tasks/taskAwards';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import type { Product } from '#platform/payment/product';
import { askComeback, type ComebackTask, claimComeback, readTaskAward, readTaskInfo } from './replies';
import { canBeDone, facesOf, gameOf, isCharge, timeLeftText } from './taskFaces';
import { Command, MOST_PACKS, PACK_SHOP, VALID } from './wire';

const RULES = [
  '1、回归活动自领取回归礼物起开启，剩余时间见活动界面。',
  '2、回归礼包每人限购3次。',
  '3、每日对局任务在0点重置，累计任务和充值任务在活动期间只能完成1次；中途逃跑的对局不计入进度。',
  '4、奖励需要手动领取，活动结束后未领取的奖励将失效。',
];

/** The first days after a player's return: a cheap pack, tasks to play, and tasks to pay. */
@activeUIEmit
@component('natureBackTask')
export class NatureBackTask extends fields(OfferView, {
  tab: [Toggle],
  page: [Node],
  /** Of the two lists. */
  redPoint: [Node],
  timeLeft: Label,
  gold: Label,
  discount: Label,
  oldPrice: Label,
  btnBuy: PriceTag,
  soldOut: Node,
}) {
  protected readonly goodsName = '回归献礼';
  private stock: Product[] = [];
  private productid?: number;

  override onEnable(): void {
    super.onEnable();
    lobbyAwardController.follow(this, {
      respSkNatureBack_getTaskInfo: reply => this.showInfo(reply),
      respSkNatureBack_getTaskAward: reply => this.showAward(reply),
    });
    askForShop(this, PACK_SHOP, stock => {
      this.stock = stock;
      this.showPack();
    });
    keepFresh(this, () => askComeback(Command.tasks));
    this.tab[0].isChecked = true;
  }

  override close(): void {
    super.close();
    lobbyPopUpController.continuePop();
  }

  onClickLeftBtn(chosen: Toggle): void {
    if (chosen.pressed) playClick();
    for (const [i, page] of this.page.entries()) page.active = this.tab[i] === chosen;
  }

  onBtnGetAward(_: Touch | null, { id }: ComebackTask): void {
    playClick();
    claimComeback(Command.claimTask, { taskid: id });
  }

  onBtnGo(_: Touch | null, task: ComebackTask): void {
    playClick();
    if (isCharge(task)) {
      lobbyToolUtil.jumpOtherLayer({ classfunc: 'StoreLayer' });
      return;
    }
    if (gameOf(task) > 0) lobbyToolUtil.jumpOtherLayer({ gameid: gameOf(task) });
    else this.emit('HallBottom', 'quickStartGame');
    // It would cover the rooms.
    this.close();
  }

  onBtnBuy(): void {
    playClick();
    this.pay({ waitText: '正在支付中~' });
  }

  onBtnTips(): void {
    playClick();
    showRules(RULES);
  }

  private showInfo(reply: unknown): void {
    const { flag, leftTime, buycnt, gift, task } = readTaskInfo(reply);
    if (flag !== VALID) return;
    this.timeLeft.text = timeLeftText(leftTime);
    this.btnBuy.node.active = buycnt < MOST_PACKS;
    this.soldOut.active = buycnt >= MOST_PACKS;
    const open = task.filter(canBeDone);
    for (const [i, tasks] of [open.filter(one => !isCharge(one)), open.filter(isCharge)].entries()) {
      const faces = facesOf(tasks, leftTime);
      showTasks(this.page[i + 1].find('content')!, faces);
      this.redPoint[i].active = faces.some(({ state }) => state === 'claim');
    }
    this.productid = gift.id;
    this.showPack();
  }

  /** The shop's list and the pack's id may come in either order. */
  private showPack(): void {
    this.goods = this.stock.find(({ id }) => Number(id) === this.productid);
    if (!this.goods) return;
    const { itemqty = 0, parprice, ext } = this.goods;
    const duos = read.number(ext?.duos);
    const [fenEach, unit] = HallData.isExchangeRechargeMode() ? [10, '钻石'] : [100, '元'];
    this.gold.text = String(itemqty);
    this.discount.text = `${duos}%`;
    this.btnBuy.showText(`${parprice / fenEach}${unit}`);
    this.oldPrice.text = `原价:${Math.floor(((duos + 100) * parprice) / 100 / fenEach)}${unit}`;
  }

  private showAward(reply: unknown): void {
    const { code, message, awards } = readTaskAward(reply);
    if (code === 0) {
      showAwards(awardMap(awards), refreshPurse);
      askComeback(Command.tasks);
      return;
    }
    if (message) showSpecialBox(message, {});
  }
}
