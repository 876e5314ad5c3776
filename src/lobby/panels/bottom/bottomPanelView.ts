/*
 * Runs the bottom bar's entries: opens their screens, shows or hides their buttons and keeps their
 * red dots up to date. On start it hides the optional entries, lets hallBottomPresenter show those
 * the build offers, then listens to the controllers and asks them for news. Replies come back
 * through the handlers set in listen(), or through a callback for the tasks. Most taps go through
 * enter(), which reports the tap and opens the screen if it is built. Subclasses supply the shop's
 * red dot and may add replies in awardHandlers().
 */
import { fields, Node } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';
import { HallData } from '../../data/hallData';
import { lobbyPropController } from '../../inventory/index';
import {
  activityController,
  isBuilt,
  rivEvivEdavController,
  rivEvivEdavData,
  shopTeHuiController,
  taskController,
} from '../../later';
import { lobbyPopUpController } from '../../popups/lobbyPopUpController';
import { lobbyAwardController } from '../../requests/lobbyAwardController';
import { hideWaiting, showWaiting } from '../../scene/notices';
import { showCount } from '../countDot';
import { enter, entries, open, tap } from '../entries';
import { enterShop, type ShopPage } from '../shop';
import { hallBottomPresenter } from './hallBottomPresenter';
import { QuickStart } from './quickStart';

/** The season that has a battle pass. */
const SEASON = 3;
/** When the player last came to the battle pass from here, in ms. */
const PASS_OPENED = 'KouShenAwardFirstBack2';

/** The entries to the large features, beside the quick start. */
export abstract class BottomPanelView extends fields(QuickStart, {
  actRedPointNode: Node,
  bagRedPointNode: Node,
  taskRedPointNode: Node,
  actNode: Node,
  exchangeNode: Node,
  haoYouNode: Node,
  kouShenActNode: Node,
  kouShenActRedNode: Node,
  kouShenActNewNode: Node,
  roleRedNode: Node,
  roleNewNode: Node,
}) {
  /** Something waits in the shop. */
  protected abstract readonly shopPoint: Node;

  /**
   * The names from QuickStart are spread in first; leaving out super.calls would drop them.
   */
  protected override get calls(): readonly string[] {
    return [
      ...super.calls,
      ...['updateStoreInfo', 'updateTaskRedPoint', 'onShowRivEvivEdav', 'showRivEvivEdavRed'],
      ...['respUIInfo', 'showNewRole', 'setRoleRed'],
    ];
  }

  /**
   * The order matters: the presenter needs the view from initBottomLayer() before it can show
   * anything, and listen() comes before the requests so that no reply arrives without a handler.
   */
  start(): void {
    this.setFriendBtnVisible(false);
    // The presenter switches this entry on but never off, so it has to start hidden.
    this.setExchangeBtnVisible(false);
    this.setActiveBtnVisible(false);
    hallBottomPresenter.initBottomLayer(this);
    hallBottomPresenter.checkNormalShowUI();
    this.listen();
    // The reply may come after the panel is gone, hence the check of isValid before a node is
    // touched.
    taskController.getTaskListInfo(1, (_, data) => this.isValid && this.updateTaskRedPoint(data?.red));
    rivEvivEdavController.getReddot();
    const { reqGoldCoupon, respShopAwardInfo } = lobbyAwardController.reqType;
    lobbyAwardController.onReqLobbyAward({ reqType: 'getInfo' }, 7761);
    lobbyAwardController.onReqLobbyAward({ awardType: 1, reqType: 'getInfo' }, respShopAwardInfo);
    lobbyAwardController.onReqLobbyAward({}, reqGoldCoupon);
    lobbyAwardController.onReqXinRenBuzhuInfo();
    shopTeHuiController.getShopTeHuiInfo();
    this.showNewRole(false);
  }

  protected listen(): void {
    this.follow(lobbyPropController, { LOCAL_BAG_RED_POINT: () => this.updateBagRedPoint() });
    this.follow(lobbyAwardController, this.awardHandlers());
    this.follow(activityController, {
      activityRedPoint: (count = 0) => {
        // A call without a count is taken as 0 and hides the dot.
        this.actRedPointNode.active = count !== 0;
      },
    });
    // The battle pass button stays as built, inactive, until this event; the presenter then
    // decides whether the build offers it and calls back setRivEvivEdavBtnVisible().
    this.follow(rivEvivEdavController, { showRivEvivEdavRed: () => hallBottomPresenter.checkKSLShowUIGQ() });
  }

  /**
   * Called once, from listen(). An override should spread the result of super.awardHandlers(), or
   * the coupon reminder is lost.
   */
  protected awardHandlers(): Record<string, (reply: any) => void> {
    return {
      respSkGetCoupon({ near3DayTimeLimit }) {
        if (near3DayTimeLimit) lobbyPopUpController.addPopLayer('CouponNearTimeLimitTip');
      },
    };
  }

  /** The server has said what it offers. */
  updateShen(): void {
    this.setFriendBtnVisible(false);
    hallBottomPresenter.checkNormalShowUI();
  }

  // ---- the shop

  onShopBtn(_touch: unknown, page?: ShopPage): void {
    enterShop(page);
  }

  onUpdateStoreInfo(): void {
    // With no reply stored yet, or one without awardCnt, the count is 0 and the dot stays off.
    const { awardCnt = 0 } = lobbyAwardController.getData('respShopAwardInfo') ?? {};
    this.shopPoint.active = awardCnt >= 1;
  }

  onBtnExchangeLayer(): void {
    enter(entries.exchange);
  }

  /**
   * Keeps HallData in step with the button, so change the visibility through this method and not
   * on the node.
   */
  setExchangeBtnVisible(isShown: boolean): void {
    this.exchangeNode.active = isShown;
    HallData.setExchangeShowVisivle(isShown);
  }

  // ---- tasks, activities, friends

  onTaskBtn(): void {
    // Does the steps of enter() one by one, because the screen may open only after the task list
    // has come: tap, waiting notice, request, then open. An entry that is not built ends here,
    // before any request.
    if (!tap(entries.tasks)) return;
    showWaiting(entries.tasks.wait);
    taskController.getTaskListInfo(0, () => {
      if (!this.isValid) return;
      hideWaiting();
      open(entries.tasks);
    });
  }

  updateTaskRedPoint(count = 0): void {
    showCount(this.taskRedPointNode, count);
  }

  onBtnActivity(): void {
    enter(entries.activities);
  }

  setActiveBtnVisible(isShown: boolean): void {
    this.actNode.active = isShown;
  }

  onBtnFuLiLayer(): void {
    enter(entries.welfare);
  }

  /** The lobby also looks whether he still sits at a friend's table. */
  onBoxRoomBtn(): void {
    // enter() gives undefined when the screen is not built; the ?. then skips the callback and no
    // checkJoinRoom is sent.
    enter(entries.friends)?.cb(() => void this.emit('hall', 'checkJoinRoom'));
  }

  setFriendBtnVisible(isShown: boolean): void {
    this.haoYouNode.active = isShown;
  }

  // ---- what he has

  onBtnBag(): void {
    enter(entries.bag);
  }

  /** Only the bag itself knows what is new in it. */
  updateBagRedPoint(): void {
    // Without this check a screen that is not built would be asked for below.
    if (!isBuilt(entries.bag.screen)) return;
    pfbm
      .async()
      .ui(entries.bag.screen)
      .sp((bag: { checkAllRedPoint(): boolean } | null) => {
        // The bag arrives asynchronously, and the player may have left the lobby by then. A null
        // bag counts as nothing new.
        if (this.checkIsInLobby()) this.bagRedPointNode.active = !!bag?.checkAllRedPoint();
      });
  }

  /**
   * The badge goes and the click is stored under the player's numid before enter(), so both happen
   * even if the screen does not open.
   */
  onBtnRoleLayer(): void {
    this.showNewRole(false);
    saveLocalDataByNumid(UserData.numid, 'roleInfo', { clickRole: true });
    enter(entries.role);
  }

  showNewRole(isShown: boolean): void {
    this.roleNewNode.active = isShown;
  }

  setRoleRed(isShown: boolean): void {
    this.roleRedNode.active = isShown;
  }

  // ---- the season's battle pass

  onBtnRivEvivEdav(): void {
    // Any stored time other than 0 ends the "new" state that showRivEvivEdavRed() reads.
    saveLocalDataByNumid(UserData.numid, PASS_OPENED, Date.now());
    enter(entries.battlePass);
  }

  /**
   * Opens the pass without a tap: no click is reported and PASS_OPENED is not written, so the
   * "new" badge stays.
   */
  onShowRivEvivEdav(): void {
    showWaiting(entries.battlePass.wait);
    open(entries.battlePass);
  }

  /**
   * Showing is conditional, as showRivEvivEdavAs() still checks the season; hiding is not, and
   * turns off the button and both marks.
   */
  setRivEvivEdavBtnVisible(isShown: boolean): void {
    if (isShown) {
      this.showRivEvivEdavAs();
      this.showRivEvivEdavRed();
    } else for (const node of this.passNodes) node.active = false;
  }

  /**
   * Without data both values are undefined and the button hides. Season 3 with status 1 shows it;
   * season 3 with status 0, or season 2, does not.
   */
  showRivEvivEdavAs(): void {
    const { season, status } = rivEvivEdavData.getActiveReddot() ?? {};
    this.kouShenActNode.active = season === SEASON && status === 1;
  }

  /** "New" until he has been there once, then the red dot. */
  showRivEvivEdavRed(): void {
    // The default 0 stands for "never opened". With reddot 1, a first-time player sees the badge
    // and no dot; once a time is stored, the badge goes and the dot shows.
    const isNew = readLocalDataByNumid(UserData.numid, PASS_OPENED, 0) === 0;
    this.kouShenActNewNode.active = isNew;
    this.kouShenActRedNode.active = !isNew && rivEvivEdavData.getActiveReddot()?.reddot === 1;
  }

  private get passNodes(): Node[] {
    return [this.kouShenActNode, this.kouShenActNewNode, this.kouShenActRedNode];
  }
}
