import { Button, component, fields, Label, List, Node, Toggle } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showClearWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { LOADING } from '#lobby/base/entries/way';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { keepFresh } from '#lobby/base/purchase/index';
import { report } from '../events';
import { type PassPage, Privilege, TOP_LEVEL, type WeeklyTask } from '../records';
import { baseOf, bothOf, hasClaimable, tally } from '../rewards';
import { rivEvivEdavController } from '../rivEvivEdavController';
import { rivEvivEdavData } from '../rivEvivEdavData';
import { PassLevelPanel } from './LevelPanel';
import { goalAfter } from './milestone';
import { PassShowcase } from './Showcase';
import { PassTaskCard } from './TaskCards';
import { PassTrack } from './Track';
import { challengeWays, weeklyTasksOf } from './taskWays';

export const Tab = { rewards: 0, weekly: 1, challenges: 2 } as const;

/** The type of task on each card. */
const CHALLENGES = ['SignCount', ...Object.keys(challengeWays)];

/** Shows the season: the track of rewards and the two kinds of tasks. */
@activeUIEmit
@component('rivEvivEdavLayer')
export class rivEvivEdavLayer extends fields(baseUI, {
  body: Node,
  Label_season: Label,
  leftBtn: [Toggle],
  leftNode: [Node],
  redPoint: [Node],
  view_top: PassLevelPanel,
  view_right: PassShowcase,
  track: PassTrack,
  listTask: List,
  throw_item: [PassTaskCard],
  Label_endtime: Label,
  Button_getAward: Node,
  Button_sign: Button,
  Sprite_red: Node,
}) {
  override isFullScreen = true;
  private tab: number = Tab.rewards;
  /** The page that each tab's list was built from. */
  private builtFrom: PassPage[] = [];
  private weeklyTasks: WeeklyTask[] = [];

  override onEnable(): void {
    super.onEnable();
    report('VIEW_SHOW');
    keepFresh(this, () => this.updateView());
  }

  override hears() {
    return {
      updateView: (): void => this.updateView(),
      checkIndex: (tab: number): void => {
        this.leftBtn[tab].isChecked = true;
      },
      updateBigAward: (propid: number, propnum: number): void => this.view_right.show({ propid, propnum }),
      updateDayAward: (level: number): void => this.track.updateDayAward(level),
    };
  }

  override onBtnClose(): void {
    report('CLOSE');
    super.onBtnClose();
  }

  override close(): void {
    rivEvivEdavController.getReddot();
    super.close();
  }

  onBtnLeftUI(toggle: Toggle): void {
    if (toggle.pressed) playClick();
    this.tab = this.leftBtn.indexOf(toggle);
    this.render();
  }

  onTaskListRender(card: Node, index: number): void {
    card.getComponent(PassTaskCard)!.showWeekly(this.weeklyTasks[index]);
  }

  private updateView(): void {
    showClearWaiting(LOADING);
    rivEvivEdavController.getActivePageInfo((code, page, reply) => {
      hideWaiting();
      if (!this.isValid) return;
      if (code === 0 && page) this.render();
      else showMessage(reply?.message || reply?.describe);
    });
  }

  private render(): void {
    const { tab } = this;
    const page = rivEvivEdavData.getActivePageData();
    const isStale = this.builtFrom[tab] !== page;
    this.builtFrom[tab] = page;
    this.body.active = true;
    this.Label_season.text = `diz.第 ${page.season} 期`;
    for (const [i, node] of this.leftNode.entries()) node.active = i === tab;
    for (const [i, dot] of this.redPoint.entries()) dot.active = page.reddot[i] === 1;
    this.view_right.node.active = tab !== Tab.challenges;
    if (tab === Tab.rewards) this.showRewards(page, isStale);
    else if (tab === Tab.weekly) this.showWeekly(page, isStale);
    else if (isStale) this.showChallenges(page);
    this.view_top.show(page, tab === Tab.weekly);
    this.showBottom(page);
  }

  private showRewards(page: PassPage, isStale: boolean): void {
    this.view_right.show(tally(bothOf(page.awards[TOP_LEVEL] ?? {}))[0]);
    if (isStale) this.track.rebuild(page);
    this.track.jumpTo(page.user_lv);
    report('AWARD');
  }

  private showWeekly(page: PassPage, isStale: boolean): void {
    const level = goalAfter(page.user_lv);
    const his = page.privilege === Privilege.none ? baseOf : bothOf;
    this.view_right.show(tally(his(page.awards[level] ?? {}))[0], level);
    if (!isStale) return;
    this.weeklyTasks = weeklyTasksOf(page, game => lobbyGameListController.getIsLiveGameid(game));
    this.listTask.numItems = this.weeklyTasks.length;
    this.listTask.scrollToLeft();
  }

  private showChallenges({ tasks_challenge }: PassPage): void {
    for (const [i, card] of this.throw_item.entries()) {
      const task = tasks_challenge.find(({ type }) => type === CHALLENGES[i]);
      card.node.active = !!task;
      if (task) card.showChallenge(task);
    }
  }

  private showBottom(page: PassPage): void {
    const maySign = page.sign_status === 0;
    this.Label_endtime.text = page.countdown;
    this.Button_getAward.active = this.tab === Tab.rewards && hasClaimable(page);
    this.Button_sign.node.active = this.tab === Tab.weekly;
    this.Button_sign.interactable = this.Sprite_red.active = maySign;
    this.Button_sign.node.getComponentInChildren(Label)!.text = maySign ? '每日签到' : '今日已签到';
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    rivEvivEdavLayer: rivEvivEdavLayer;
  }
}
