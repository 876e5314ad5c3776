import { Component, component, fields, Label, Node, Progress } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showTip, showToast } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { Countdown } from '#lobby/base/screens/countdown';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { AwardStatus, type Card, type Claim, type Milestone } from '../cardPage';
import { monthCardController, type OnClaim } from '../monthCardController';
import { TableKey } from '../monthConfig';
import { DailyItem } from './DailyItem';
import { showMilestones } from './Milestones';
import { progressAt } from './progress';
import { cardTimeText, takeWarning } from './time';

const OK_ONLY = 1;
const HINT_SECONDS = 3;
const RULES = '完成每日任务并领取奖励后，会增加累计任务奖励进度，过期未领取将无法增加进度。';

/** The rewards of a card that the player holds. */
@activeUIEmit
@component('MonthCardAward')
export class MonthCardAward extends fields(Component, {
  login: DailyItem,
  task: DailyItem,
  Node_Accumulated: Node,
  ProgressBar_task: Progress,
  Label_time: Label,
  Label_overday: Label,
  LingJiang_Tip: Node,
}) {
  private shown: TableKey = TableKey.week;
  private milestones: Milestone[] = [];
  private isClaiming = false;
  private readonly countdown = new Countdown(this, left => {
    this.Label_time.text = `剩余时间:${left < 0 ? '已过期' : cardTimeText(left)}`;
  });

  override onEnable(): void {
    reportEvent(TK_ID.ZW_TK_BTN_MONTHCARD_SHOW, '周月卡界面曝光');
  }

  updateAward(key: TableKey, { login, task, accumulated, accumulatedDays, countdown }: Card): void {
    this.shown = key;
    this.milestones = accumulated;
    this.login.show(login);
    this.task.show(task);
    showMilestones(this.Node_Accumulated, key, accumulated);
    this.ProgressBar_task.progress = progressAt(key, accumulatedDays);
    this.Label_overday.text = `累计任务奖励：已完成${accumulatedDays}天`;
    this.countdown.start(countdown - 1, true);
    const warning = takeWarning(key, countdown);
    if (warning) showTip(warning.text, { titleText: warning.titleText, style: OK_ONLY, btnOkText: '知道了' });
  }

  onBtnGetAwardLogin(): void {
    this.claim(
      answer => monthCardController.getAwardLogin(this.shown, answer),
      claim => this.markDaily(this.login, claim),
    );
  }

  onBtnGetAwardTask(): void {
    this.claim(
      answer => monthCardController.getAwardTask(this.shown, answer),
      claim => this.markDaily(this.task, claim),
    );
  }

  onBtnGetAwardAccumulated(_touch: unknown, milestone: Milestone): void {
    this.claim(
      answer => monthCardController.getAwardAccumulated(this.shown, milestone.id, answer),
      () => {
        milestone.status = AwardStatus.claimed;
        showMilestones(this.Node_Accumulated, this.shown, this.milestones);
      },
    );
  }

  onBtnGoGame(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_BTN_MONTHCARD_GOGAME, '去完成按钮点击');
    this.emit('hallBottom', 'quickStartGame');
  }

  onBtnAwardInfo(): void {
    playClick();
    showTip(RULES, { titleText: '领奖说明', style: OK_ONLY, btnOkText: '确定' });
  }

  onBtnOpenAwardHistory(): void {
    playClick();
    this.hideHint();
    openFeature('monthCardAwardInfo').callFun('setData', this.shown);
  }

  private claim(ask: (answer: OnClaim) => void, mark: (claim?: Claim) => void): void {
    if (this.isClaiming) return;
    this.isClaiming = true;
    playClick();
    showWaiting('领取中~');
    ask(({ code, data, message }) => {
      this.isClaiming = false;
      hideWaiting();
      if (!this.isValid) return false;
      if (code !== 0) return showToast(message || '领取失败，请稍后再试！');
      mark(data);
      const award = data?.award;
      if (award) showAwards({ [(award.type === 'head' && award.id) || award.type]: award.count });
      this.emit('monthCardLayer', 'updateInfo');
    });
  }

  private markDaily(item: DailyItem, claim?: Claim): void {
    item.showStatus(AwardStatus.claimed);
    if (!claim?.first) return;
    this.LingJiang_Tip.active = true;
    this.scheduleOnce(this.hideHint, HINT_SECONDS);
  }

  private hideHint(): void {
    this.LingJiang_Tip.active = false;
  }
}
