import { component, fields, Node, Toggle } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isPlatFormGW } from '#framework/util/builds';
import { adpaterWechatNodeScale } from '#framework/util/menuButton';
import { Closable } from '#framework/views/closable';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { keepAsking } from '#session/links/keepAsking';
import { askForServiceNews } from '../entries';
import { ContactServicePanel } from './contactServicePanel';
import { feedbackClient } from './feedbackClient';
import { type Draft, Rating } from './feedbackRules';
import { MyFeedbackPanel } from './myFeedbackPanel';

const Tab = { form: 0, mine: 1, phone: 2, coupons: 3 } as const;

/** The customer service: the player writes to it, reads its answers and rates them. */
@activeUIEmit
@component('Feedback')
export class Feedback extends fields(Closable, {
  bg: Node,
  tabs: [Toggle],
  panels: [Node],
  contactServicePanel: ContactServicePanel,
  myFeedbackPanel: MyFeedbackPanel,
  redTip: Node,
}) {
  override onLoad(): void {
    adpaterWechatNodeScale(this.bg);
    this.tabs[Tab.coupons].node.active = false;
    this.contactServicePanel.node.on('written', this.send, this);
    this.myFeedbackPanel.node.on('continued', this.continueFeedback, this);
    this.myFeedbackPanel.node.on('rated', this.sendEvaluateMsg, this);
  }

  override onEnable(): void {
    this.showRead(false);
    this.getFeedbackInfo();
  }

  /** Whether an answer waits to be read. */
  showRead(isAnswered: boolean): void {
    this.redTip.active = isAnswered;
  }

  /** Adds the tab about the prize exchange's coupons. */
  showExchage(): void {
    this.tabs[Tab.coupons].node.active = isPlatFormGW();
  }

  /** Presets the form, by the places in its two lists. */
  setContactServicePanelData(question: number, game: number): void {
    this.contactServicePanel.preset(question, game);
  }

  onTab(tab: Toggle): void {
    if (tab.pressed) playClick();
    const place = this.tabs.indexOf(tab);
    for (const [i, panel] of this.panels.entries()) panel.active = i === place;
    if (place === Tab.form) this.contactServicePanel.isFollowUp = false;
    if (place !== Tab.mine) return;
    this.showRead(false);
    // An answer may have come meanwhile.
    this.getFeedbackInfo();
  }

  override close(): void {
    askForServiceNews();
    super.close();
  }

  private continueFeedback(): void {
    this.tabs[Tab.form].isChecked = true;
    this.contactServicePanel.isFollowUp = true;
  }

  private getFeedbackInfo(): void {
    if (!this.isValid) return;
    keepAsking(this, () =>
      feedbackClient.fetchList(entries => this.isValid && this.myFeedbackPanel.initData(entries)),
    );
  }

  private send(draft: Draft): void {
    feedbackClient.suggest(draft, ({ code, message }) => {
      this.getFeedbackInfo();
      showMessage(code === 0 ? '感谢您的宝贵建议，我们会尽快处理!' : message);
    });
  }

  private sendEvaluateMsg(id: number, rating: number): void {
    feedbackClient.rate(id, rating, ({ code, message }) => {
      this.getFeedbackInfo();
      if (code !== 0) showMessage(message === '' ? '建议提交出错啦，请稍后重试！' : message);
      // After the other rating the player is writing again.
      else if (rating === Rating.resolved) showMessage('您的评价已提交!');
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    feedback: Feedback;
  }
}
