import { component, fields, Label, Node, type Touch, tween } from '#engine';
import { purseText } from '#framework/format/amounts';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { runHorseController } from '#lobby/base/marquee/runHorseController';
import { lobbyPropController } from '#lobby/base/props/lobbyPropController';
import { diamondShop, keepFresh, refreshPurse } from '#lobby/base/purchase/index';
import { askAboutActivities } from '#lobby/base/screens/askService';
import { openFeature } from '#lobby/base/screens/openFeature';
import { openShop } from '#lobby/base/screens/openScreen';
import { isFirstTime } from '#lobby/base/tools/isFirstTime';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { keepAsking } from '#session/links/keepAsking';
import { UserData } from '#session/userData';
import { AutoDraw, LOTTERY_TYPE } from '../define';
import type { Award } from '../records';
import { report, tapped } from '../report';
import { treasureController } from '../treasureController';
import { treasureData } from '../treasureData';
import { TreasureBox } from './Box';
import { TreasureRunHorse } from './Marquee';
import { TreasureShopPage } from './ShopPage';
import { TreasureTaskPage } from './TaskPage';
import { TreasureDrawPage } from './treasureDrawPage';

const PAGES = [
  { event: 'BTN_PAGE_TREASURE', label: '点击迎新寻宝页签' },
  { event: 'BTN_PAGE_TASK', label: '点击活动任务页签' },
  { event: 'BTN_PAGE_SHOP', label: '点击福利商店页签' },
] as const;
const [DRAWS, TASKS] = [0, 1];

/** The treasure hunt: its three pages, the purses above them, and the draws. */
@activeUIEmit
@component('TreasureView')
export class TreasureView extends fields(baseUI, {
  box: TreasureBox,
  barLeft: Node,
  barRight: Node,
  front: Node,
  tab: [Node],
  drawPage: TreasureDrawPage,
  taskPage: TreasureTaskPage,
  shopPage: TreasureShopPage,
  marquee: TreasureRunHorse,
  diamonds: Label,
  gold: Label,
  beads: Label,
}) {
  override isFullScreen = true;
  private page = DRAWS;

  /** Not in `onEnable`: that runs again when a poster leads to the open screen, and the box arrives only once. */
  override onLoad(): void {
    super.onLoad();
    this.front.active = false;
    this.barLeft.opacity = this.barRight.opacity = 0;
  }

  override onEnable(): void {
    super.onEnable();
    keepFresh(this, () => treasureController.reqBaseInfo());
    keepAsking(this, () => treasureController.reqLog());
    refreshPurse();
  }

  override start(): void {
    this.showGuideOnce();
    this.box.arrive(() => this.appear());
    this.listen();
    sanFangFuManager.getInstance().reqProductList(diamondShop());
    report('SHOW_NUM', '进入活动界面人数');
  }

  override hears() {
    return { showTasks: (): void => this.showPage(TASKS), onCloseView: (): void => this.close() };
  }

  onBtnLeftPage(_: Touch, page: number): void {
    playClick();
    if (page === this.page) return;
    this.box.rest();
    this.showPage(page, true);
    report(PAGES[page].event, PAGES[page].label);
  }

  onBtnLotteryOne(): void {
    if (treasureData.freeNum > 0) tapped('BTN_DRAW_FREE', '点击本次免费');
    else tapped('BTN_DRAW_ONE', '点击抽1次');
    this.drawOrBuy(AutoDraw.ONE);
  }

  onBtnLotteryTen(): void {
    tapped('BTN_DRAW_TEN', '点击抽10次');
    this.drawOrBuy(AutoDraw.TEN);
  }

  onBtnShop(_: Touch, page: string): void {
    playClick();
    openShop(page);
  }

  onBtnBeads(): void {
    tapped('BTN_BEAD_ADD', '点击抽奖宝珠+号');
    openFeature('TreasureBuyDialogView');
  }

  onBtnRule(): void {
    tapped('BTN_RULE', '点击活动规则');
    openFeature('TreasureRuleView');
  }

  onBtnFeedback(): void {
    askAboutActivities();
  }

  override close(): void {
    this.box.rest();
    super.close();
  }

  private showGuideOnce(): void {
    if (isFirstTime(`TreasureGuideView_Show_${UserData.numid}`, 'true')) openFeature('TreasureGuideView');
  }

  private appear(): void {
    this.front.active = true;
    this.showPage(DRAWS);
    for (const group of [this.front, this.barLeft, this.barRight]) {
      group.opacity = 0;
      tween(group).to(0.2, { opacity: 255 }).start();
    }
    this.drawPage.node.x = 60;
    tween(this.drawPage.node).to(0.2, { x: 0 }, 'cubicOut').start();
  }

  private listen(): void {
    const showPage = () => this.showPage(this.page);
    const showCounters = () => this.showCounters();
    treasureController.follow(this, {
      updateTreasureBaseInfo: () => (treasureData.openAct ? showPage() : this.tellEnd()),
      updateTreasureGetTaskAward: showPage,
      updateTreasureExchange: showPage,
      updateTreasureRed: showCounters,
      updateTreasureBeadNum: showCounters,
      updateTreasureGetAccAward: () => this.taskPage.showTrack(),
      treasureAutoDraw: kind => this.canDraw(kind) && this.draw(kind),
    });
    lobbyPropController.follow(this, { UserYbInfo: showCounters });
    playerGameDataController.follow(this, { UserGameInfo: showCounters });
    runHorseController.follow(this, { runHorseTreasure: line => this.marquee.addHorseData(line) });
  }

  /** The last day has ended while he was here. */
  private tellEnd(): void {
    pfbm.closeView('TreasureBuyDialogView');
    showMessage('活动已结束');
    this.close();
  }

  private showPage(page: number, isPressed = false): void {
    const pages = [this.drawPage, this.taskPage, this.shopPage];
    this.page = page;
    this.box.node.active = page === DRAWS;
    for (const [i, { node }] of pages.entries())
      node.active = this.tab[i].find('chosen')!.active = i === page;
    pages[page].show(isPressed);
    this.showCounters();
  }

  private showCounters(): void {
    const { beadNum } = treasureData;
    this.diamonds.text = purseText(UserData.yb);
    this.gold.text = purseText(UserData.sr);
    this.beads.text = purseText(beadNum);
    for (const i of PAGES.keys()) this.tab[i].find('redPoint')!.active = treasureData.getPageRed(i + 1);
    this.drawPage.showButton();
  }

  /** Free draws never count towards ten. */
  private canDraw(kind: AutoDraw): boolean {
    const { freeNum, beadNum } = treasureData;
    return kind === AutoDraw.TEN ? beadNum >= LOTTERY_TYPE.TEM : freeNum > 0 || beadNum > 0;
  }

  private drawOrBuy(kind: AutoDraw): void {
    if (this.box.isOpening) return;
    if (this.canDraw(kind)) this.draw(kind);
    else openFeature('TreasureBuyDialogView').callFun('updateView', kind);
  }

  private draw(kind: AutoDraw): void {
    const draws = kind === AutoDraw.TEN ? LOTTERY_TYPE.TEM : LOTTERY_TYPE.ONE;
    treasureController.reqLottery(draws, prizes => this.present(prizes));
  }

  private async present(prizes: Award[]): Promise<void> {
    if (this.isValid && this.page === DRAWS && !this.drawPage.skip.isChecked)
      await new Promise<void>(opened => this.box.open(opened));
    treasureController.showAwards(prizes);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    treasureView: TreasureView;
  }
}
