import { BlockInput, type Node, Prefab, part } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { getPreSceneName, getSceneName } from '#framework/bundles/sceneMemory';
import { ChargeSourceUtil, ProductSource } from '#framework/config/chargeSource';
import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';
import { countOpen } from '#framework/ui/popups';
import { fill } from '#kit';
import { UpdateManager } from '#platform/update/index';
import { visitState, visitTimer } from '#session/visit';
import { wasHereToday } from '../data/accountTimes';
import { DailyCount } from '../data/dailyCount';
import { HallData } from '../data/hallData';
import type { ScreenName } from '../screens/screenName';
import { lobbyToolUtil } from '../tools/lobbyToolUtil';
import { PopupCategory, PopupQueue } from './popupQueue';

const CHECK_EVERY = 500;
const AFTER_SHOWING = 500;

/** Milliseconds in which a popup takes no tap: the player still means what it has covered. */
const UNSEEN = 400;

/** Days after his registration in which a player is spared some of it. */
const NEW_DAYS = 8;
const MOST = 4;
const MOST_WHEN_SPARED = 3;

/** The only popup that may open while a store checks the app. */
const ALLOWED_IN_REVIEW = 'loginLuckAward';

const showings = (name: string): DailyCount =>
  new DailyCount(`ZW_LOBBY_POPUP_COUNT_${name}`, `ZW_LOBBY_POPUP_COUNT_TIME${name}`);

/** Open in the lobby, and in nobody's way. */
const BESIDE = ['clickEffect', 'forbidLayer', 'logLayer', 'topMatchTips'];

/** By the popup before, by what it has led to, or by a screen of the player's own. */
export const isCovered = (): boolean => countOpen(pfbm.popPfbMap, ...BESIDE) > 0;

function shieldUnseen(popup: Node): void {
  const shield = new Prefab('node', { name: 'shield', with: [fill, part(BlockInput)] }, []).build();
  popup.addChild(shield);
  setTimeout(() => shield.isValid && shield.destroy(), UNSEEN);
}

const inLobby = (): boolean => getSceneName() === SceneName.hall && getPreSceneName() !== SceneName.hall;

/** Opens what the features want to show a player who comes into the lobby: one at a time, and not too much of it. */
export class LobbyPopUpController {
  /** What was asked for, and with force or not, since the lobby began and before its lists were there. */
  private early: Map<ScreenName, boolean> | null = new Map();
  private queue = new PopupQueue(() => []);
  private most = MOST;
  private isAllowed = false;
  /** Once set, they hold for as long as the player stays. */
  private readonly spared = visitState(() => ({ other: false, ad: false }));
  private readonly dailyLimits = new Map<ScreenName, () => number>();
  private readonly timer = visitTimer();

  /** Lets a popup open more than once a day. */
  limitDaily(name: ScreenName, most: () => number): void {
    this.dailyLimits.set(name, most);
  }

  /** A lobby begins. Popups wait until `init` has the lists by which to judge them. */
  awaitLists(): void {
    this.timer.stop();
    this.early = new Map();
  }

  /** The server's lists are there. */
  init(): void {
    this.timer.stop();
    this.queue = new PopupQueue(HallData.getPopupList);
    this.limit();
    this.isAllowed = true;
    const early = this.early ?? [];
    this.early = null;
    for (const [name, force] of early) this.addPopLayer(name, force);
  }

  /** Asks for a popup. With force it needs no place in the server's lists, and may open again on the same day. */
  addPopLayer(name: ScreenName, force = false): void {
    if (lobbyToolUtil.getSrsIsIntranet()) return;
    if (this.early) {
      this.early.set(name, force || !!this.early.get(name));
      return;
    }
    console.log('想要要弹出的类：', name);
    const refusal = this.refusalOf(name, force);
    if (refusal) return console.log(refusal, name);
    if (!force) console.log('加入到强弹队列：', name);
    console.log('可以加入到弹出队列：', name);
    this.queue.add(name);
  }

  /** Asks for a popup that is shown a single time. */
  addPopLayerOnce(name: ScreenName, force?: boolean): void {
    if (!showings(name).stored()) this.addPopLayer(name, force);
  }

  /** Takes back a popup that has not opened yet. */
  withdraw(name: ScreenName): void {
    this.early?.delete(name);
    this.queue.remove(name);
  }

  startPopUp(): void {
    if (lobbyToolUtil.getSrsIsIntranet()) return;
    console.log('开始弹出');
    this.startCheckClose();
    this.popUpOneLayer();
  }

  /** The player has something else to do. */
  interruptPop(): void {
    this.isAllowed = false;
  }

  continuePop(): void {
    if (inLobby()) this.isAllowed = true;
  }

  private refusalOf(name: ScreenName, force: boolean): string | undefined {
    const category = this.queue.categoryOf(name);
    if (!force && !this.queue.knows(name)) return '脚本未配置该强弹，不允许弹';
    if (this.spared.other && category === PopupCategory.OTHER) return '签到类不允许弹出';
    if (this.spared.ad && category === PopupCategory.AD) return '广告类不允许弹出';
    if (!force && showings(name).today() >= this.mostToday(name)) return '今日已弹出超过本身的限制次数';
    return undefined;
  }

  private mostToday(name: ScreenName): number {
    return this.dailyLimits.get(name)?.() || 1;
  }

  /** Players who were here today already, or are new, get less to see. */
  private limit(): void {
    const isNew = HallData.getUserRegisterDay() <= NEW_DAYS;
    const cameToday = wasHereToday();
    const before = getPreSceneName();
    if (before !== SceneName.loading && before !== SceneName.hall) {
      this.spared.other = true;
      if (isNew && HallData.getGameSceneToLobbyCount() <= 1) {
        this.spared.ad = true;
        showings('NewPlayerAward').reset();
      }
    }
    if (cameToday) this.spared.other = true;
    else if (isNew) this.spared.ad = true;
    this.most = cameToday || isNew ? MOST_WHEN_SPARED : MOST;
  }

  private popUpOneLayer(): void {
    if (!this.isAllowed || !inLobby() || isCovered()) return;
    // A screen that is still to come covers it, too.
    if (pfbm.waitShowMap.size > 0) return;
    // The game that he has chosen: its table comes next.
    if (UpdateManager.getInstance().isUpdating()) return;
    const isInReview = lobbyToolUtil.isInReview();
    const name = this.queue.next(one => !isInReview || one === ALLOWED_IN_REVIEW);
    if (name) this.show(name);
  }

  private show(name: ScreenName): void {
    console.log('弹出一个ui:', name);
    analyticsController.goodsExposureScene = 0;
    ChargeSourceUtil.setProductSource(ProductSource.SOURCE_LOBBY_FORCE);
    // It may take long to load: what opens meanwhile, as a reward, stays on top of it.
    const height = ++pfbm.zIndexCount;
    pfbm
      .async()
      .ui(name)
      .show(popup => {
        pfbm.setZIndex(popup, height);
        shieldUnseen(popup);
      })
      .playAnimation();
    this.queue.markShown(name);
    showings(name).add();
    this.timer.after(AFTER_SHOWING, () => this.goOn(name));
  }

  private goOn(name: string): void {
    const { shownCount } = this.queue;
    if (this.queue.categoryOf(name) === PopupCategory.NEED || shownCount < this.most) this.startCheckClose();
    else console.log(`超过本次登录总的限制数目了，本次登录总限制：${this.most},  当前是：${shownCount}`);
  }

  /** Waits for the player to close the open popup. */
  private startCheckClose(): void {
    this.timer.every(CHECK_EVERY, () => {
      if (getSceneName() !== SceneName.hall) this.timer.stop();
      else this.popUpOneLayer();
    });
  }
}

export const lobbyPopUpController = new LobbyPopUpController();
