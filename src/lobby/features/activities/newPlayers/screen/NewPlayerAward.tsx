import { calls, component, fields, Label, localStore, Node } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { hoursOrMinutes } from '#framework/format/times';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { isTPMJ } from '#framework/util/builds';
import { baseUI } from '#framework/views/baseUI';
import { refill } from '#kit';
import type { Awards } from '#lobby/base/boxes/awards';
import { showMsg } from '#lobby/base/boxes/showMsg';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { onArrival, tellArrival } from '#lobby/base/purchase/index';
import type { Reply } from '#lobby/base/requests/answers';
import { type NewPlayerAward as FirstAward } from '#lobby/base/requests/subsidies';
import { Countdown } from '#lobby/base/screens/countdown';
import { onNewDay } from '#session/newDay';
import { UserData } from '#session/userData';
import { inThisVisit } from '#session/visit';
import { newPlayerAwardController } from '../newPlayerAwardController';
import type { Claim, Welfare } from '../welfare';
import { ChooseScene } from './ChooseScene';
import { reportStep, showAwardBox } from './claims';
import { MeetingGiftView } from './MeetingGiftPage';
import { cardClaimed, dayClaimed, fortuneClaimed, plainAward, taskClaimed } from './results';
import { tabDots } from './rules';
import { NewPlayerSignIn } from './SignPage';
import { Tab } from './Tab';
import { NewPlayerTasks } from './TaskPage';
import { WeekCardLayer } from './WeekCardLayer';

const TABS = ['福利任务', '新人签到', '福利周卡'];
const [TASKS, SIGN_IN, CARDS] = TABS.keys();
/** Ms in which the stamp comes down on a signed day. */
const STAMPING = 500;

const giftKey = (): string => `NewPlayerAward_First_Award_${UserData.numid}`;

/** After the programme only a paid card can be left. */
const hasOnlyCards = ({ pageTask, pageSign }: Welfare): boolean =>
  !pageTask.taskList.length || !pageSign.signList.length;

/** The new player's first week: the meeting gift, then tasks, sign-in and week cards. */
@component('NewPlayerAward')
export class NewPlayerAward extends fields(baseUI, {
  meetingGift: MeetingGiftView,
  main: Node,
  tabs: Node,
  clock: Node,
  time: Label,
  taskPage: NewPlayerTasks,
  signPage: NewPlayerSignIn,
  cardPage: WeekCardLayer,
  chooser: ChooseScene,
}) {
  private welfare?: Welfare;
  private tab = TASKS;
  private readonly countdown = new Countdown(this, left => this.showTime(left));

  override onLoad(): void {
    super.onLoad();
    this.signPage.init(this.chooser);
    newPlayerAwardController.follow(this, {
      getFirstAwardInfo: gift => this.onMeetingGift(gift),
      getActInfo: welfare => this.onWelfare(welfare),
      getFirstAward: claim => this.onMeetingGiftTaken(claim),
      getTaskAward: claim => {
        newPlayerAwardController.getActInfo();
        return this.tell(taskClaimed, claim);
      },
      getExchangeAward: claim => this.tell(fortuneClaimed, claim),
      getSignAward: claim => this.tell(dayClaimed, claim, STAMPING),
      getWeekCardAward: claim => this.tell(cardClaimed, claim),
    });
  }

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods('新人福利');
    this.welfare = undefined;
    this.main.active = this.chooser.node.active = this.meetingGift.node.active = false;
    if (localStore.getItem(giftKey())) this.load();
    else newPlayerAwardController.getFirstAwardInfo(this.leaveUnlessAnswered);
    const renew = (): void => {
      if (this.welfare) newPlayerAwardController.getActInfo();
    };
    onNewDay(this, renew);
    onArrival(this, renew);
  }

  onBtnLeft(_touch: unknown, tab: number): void {
    playClick();
    this.select(tab);
  }

  private load(): void {
    newPlayerAwardController.getActInfo(this.leaveUnlessAnswered);
  }

  /** With nothing to show it would only cover the lobby. */
  private readonly leaveUnlessAnswered = (reply: Reply): void => {
    if (!this.isValid || (reply.code === 0 && reply.data)) return;
    showMsg(reply);
    this.close();
  };

  private onMeetingGift(gift: FirstAward): void {
    // The lobby's entry asks for its dot, too.
    if (this.welfare || localStore.getItem(giftKey())) return;
    if (gift.isGet === 0) {
      hideWaiting();
      return this.meetingGift.show(gift);
    }
    if (gift.isGet === 1) localStore.setItem(giftKey(), '1');
    this.load();
  }

  /** Players with an odd number are led straight to a table. */
  private onMeetingGiftTaken({ award }: Claim): void {
    this.meetingGift.node.active = false;
    if (Number(UserData.numId) % 2 === 0)
      return showAwardBox(plainAward(award), () => this.isValid && this.load());
    showAwardBox({ ...plainAward(award), forceNotClose: true }, () => this.isValid && this.close());
    pfbm
      .async()
      .ui('awardBox')
      .callFun('onAddBtnforceBtn', () => {
        reportStep('3：见面礼恭喜获得点击前往对局');
        UIEmit.emit('hallBottom', 'quickStartGame', isTPMJ() ? GameIDList.TPMJ : GameIDList.VQSK);
      });
  }

  private onWelfare(welfare: Welfare): void {
    const isNewDay = welfare.sort !== this.welfare?.sort;
    const { countdown = 0 } = welfare;
    hideWaiting();
    this.welfare = welfare;
    this.main.active = true;
    this.countdown.start(countdown > 0 ? countdown : -1, true);
    if (hasOnlyCards(welfare)) this.select(CARDS);
    else if (isNewDay) this.select(this.tab);
    else this.draw();
  }

  /** False on a screen that was opened again and has no page yet. */
  private tell(claimed: (welfare: Welfare, claim: Claim) => Awards, claim: Claim, after = 0): boolean {
    if (!this.welfare) return false;
    // Also when he leaves before that.
    setTimeout(inThisVisit(showAwardBox), after, claimed(this.welfare, claim));
    this.draw();
    return true;
  }

  private select(tab: number): void {
    this.tab = tab;
    for (const [i, { node }] of [this.taskPage, this.signPage, this.cardPage].entries())
      node.active = i === tab;
    if (tab === TASKS && this.welfare) this.taskPage.open(this.welfare);
    if (tab === SIGN_IN) reportStep('5：新人签到展示');
    if (tab === CARDS) reportStep('7：福利周卡展示');
    this.draw();
  }

  private draw(): void {
    const { welfare, tab } = this;
    if (!welfare) return;
    if (tab === TASKS) this.taskPage.show(welfare);
    if (tab === SIGN_IN) this.signPage.show(welfare);
    if (tab === CARDS) this.cardPage.updateWeekCardInfo(welfare);
    const tabs = tabDots(welfare).map((hasDot, i) => (
      <Tab
        size={[182, 84]}
        plain="cell"
        text={TABS[i]}
        on={calls<NewPlayerAward>('onBtnLeft')}
        data={i}
        isChosen={i === tab}
        hasDot={hasDot}
      />
    ));
    refill(this.tabs, hasOnlyCards(welfare) ? [tabs[CARDS]] : tabs);
  }

  override close(): void {
    super.close();
    // He may have taken gifts: the entry's dot, and the word at the exit, tell of what is left.
    tellArrival();
  }

  private showTime(left: number): void {
    this.clock.active = left >= 0;
    if (left < 0) return;
    this.time.text = hoursOrMinutes(left);
    UIEmit.emit('hallLeftPanel', 'setFirstAwardTime', { countdown: left });
  }
}
