import { component, fields, Label, Node, PageView } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { refill } from '#kit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showRules } from '#lobby/base/boxes/showSpecialBox';
import { showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { LOADING } from '#lobby/base/entries/way';
import { keepFresh } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { fillBar } from '#lobby/base/tasks/index';
import { Milestone, WeekPage } from './Cells';
import { dailySignInController } from './dailySignInController';
import { type ActivePageData, dailySignInData, SignInType } from './dailySignInData';
import { RULES } from './rules';
import { canSign, MILESTONES, WEEK, weeksOf } from './signDays';
import { sign } from './signing';

/** Seconds. */
const TURN = 0.5;

/** The month's awards, a week on each page. */
@activeUIEmit
@component('DailySignIn')
export class DailySignIn extends fields(baseUI, {
  sigInPageView: PageView,
  totalNum: Label,
  canReSignInNum: Label,
  bar: Node,
  milestones: Node,
  signInBtn: Node,
  reSignInBtn: Node,
  tomorrowBtn: Node,
}) {
  private shown = '';

  override onLoad(): void {
    super.onLoad();
    const pager = this.sigInPageView;
    for (const event of ['scrolling', 'scroll-ended'])
      pager.node.on(event, () => this.showWeeksAround(-pager.getScrollOffset().x / pager.node.width));
  }

  override onEnable(): void {
    super.onEnable();
    this.setData(dailySignInData.getActivePageData());
    keepFresh(this, () => this.upDataSignInInfo());
  }

  override start(): void {
    dailySignInController.getDiamondShowInfo();
  }

  override hears() {
    return {
      selectItem: (week: number): void => this.selectItem(week),
      upDataSignInInfo: (): void => this.upDataSignInInfo(),
    };
  }

  upDataSignInInfo(): void {
    dailySignInController.getActivePageInfo(code => {
      if (code === 0 && this.isValid) this.setData(dailySignInData.getActivePageData());
    });
  }

  setData(page: ActivePageData): void {
    const isSigned = page.todayIsSign === 1;
    this.signInBtn.active = !isSigned;
    this.reSignInBtn.active = isSigned && canSign(page);
    this.tomorrowBtn.active = !canSign(page);
    this.totalNum.text = `${page.signDays}天`;
    this.canReSignInNum.text = `${page.canReSignDays}天`;
    fillBar(this.bar, page.signDays / page.monthDays);
    this.showDays(page);
  }

  selectItem(week: number): void {
    this.sigInPageView.scrollToPage(week, TURN);
  }

  onItemBtn(_touch: unknown, week: number): void {
    playClick();
    this.selectItem(week);
  }

  onLeftBtn(): void {
    this.onItemBtn(null, this.sigInPageView.getCurrentPageIndex() - 1);
  }

  onRightBtn(): void {
    this.onItemBtn(null, this.sigInPageView.getCurrentPageIndex() + 1);
  }

  onSignInBtn(): void {
    playClick();
    sign(this, SignInType.signIn, () => this.upDataSignInInfo());
  }

  onReSignInBtn(): void {
    playClick();
    const hasCard = dailySignInData.getActivePageData().cardNum > 0;
    if (hasCard) sign(this, SignInType.reSignIn, () => this.upDataSignInInfo());
    else openFeature('reSignInCard');
  }

  onVipGetBtn(): void {
    playClick();
    if (dailySignInData.getActivePageData().isVip)
      return showMessage('每月会员日奖励在每累计7天签到时，自动领取');
    showWaiting(LOADING);
    openFeature('vipInfo');
  }

  onAwardShowListBtn(): void {
    playClick();
    openFeature('dailySignInAwardList');
  }

  onHelpBtn(): void {
    playClick();
    showRules(RULES);
  }

  /** An answer that tells nothing new leaves the page to which the player has turned. */
  private showDays(page: ActivePageData): void {
    const weeks = weeksOf(page);
    const look = JSON.stringify(weeks);
    if (look === this.shown) return;
    this.shown = look;

    const pager = this.sigInPageView;
    const turnedTo = pager.getPages().length ? pager.getCurrentPageIndex() : weeks.length - 1;
    const next = Math.floor(page.signDays / WEEK);
    pager.removeAllPages();
    for (const cells of weeks) pager.addPage((<WeekPage cells={cells} />).build());
    pager.scrollToPage(next < weeks.length ? next : turnedTo, 0);
    this.showWeeksAround(pager.getCurrentPageIndex());

    const placeOf = (day: number) => this.bar.width * (day / (page.monthDays || day) - 0.5);
    const cells = weeks.flat().filter(({ day }) => MILESTONES.includes(day));
    refill(
      this.milestones,
      cells.map(cell => <Milestone {...cell} x={placeOf(cell.day)} />),
    );
  }

  /** Only what is in view is drawn. While a page turns, the place lies between two weeks. */
  private showWeeksAround(place: number): void {
    for (const [i, week] of this.sigInPageView.getPages().entries())
      week.children[0].active = Math.abs(i - place) < 1;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    dailySignIn: DailySignIn;
  }
}
