import { fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { isAlreadyEnterRoomList } from '#framework/bundles/sceneMemory';
import { ChargeSourceUtil } from '#framework/config/chargeSource';
import { pfbm } from '#framework/ui/pfbm';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UpdateManager } from '#platform/update/index';
import { NoRoom } from '#session/rooms/recommend';
import type { Id, RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { showMessage } from '../../boxes/openBoxes';
import { HallData } from '../../data/hallData';
import { playClick } from '../../data/soundConfig';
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
import { lobbyToolUtil } from '../../tools/lobbyToolUtil';
import { reportEvent } from '../../tools/reportEvent';
import { showCount } from '../countDot';
import { enter, entries, open, tap } from '../entries';
import { LobbyPanel } from '../lobbyPanel';
import { enterShop, type ShopPage } from '../shop';
import { chooseRoom } from './chooseRoom';
import { hallBottomPresenter } from './hallBottomPresenter';
import { quickStartText } from './quickStartText';

/** The season that has a battle pass. */
const SEASON = 3;
/** When the player last came to the battle pass from here, in ms. */
const PASS_OPENED = 'KouShenAwardFirstBack2';

/** The entries to the large features, and the shortest way to a table. */
export abstract class BottomPanelView extends fields(LobbyPanel, {
  quickStartGameLabel: Label,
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
  private oldSr = -1;

  protected override get calls(): readonly string[] {
    return [
      ...['onUpdateSR', 'quickStartGame', 'updateStoreInfo', 'updateQuickStartTxt', 'updateTaskRedPoint'],
      ...['onShowRivEvivEdav', 'showRivEvivEdavRed', 'respUIInfo', 'showNewRole', 'setRoleRed'],
    ];
  }

  start(): void {
    this.setFriendBtnVisible(false);
    this.setExchangeBtnVisible(false);
    this.setActiveBtnVisible(false);
    hallBottomPresenter.initBottomLayer(this);
    hallBottomPresenter.checkNormalShowUI();
    this.listen();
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
        this.actRedPointNode.active = count !== 0;
      },
    });
    this.follow(rivEvivEdavController, { showRivEvivEdavRed: () => hallBottomPresenter.checkKSLShowUIGQ() });
  }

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

  // ---- to a table

  onQuickStartGameBtn(): void {
    playClick();
    this.quickStartGame();
  }

  /** Without a game it is the one played last; without a level the room that suits the player's gold. */
  quickStartGame(gameId?: number, level?: Id, roomId?: Id): void {
    const room = chooseRoom(gameId, level, roomId);
    const hasRoom = typeof room === 'object';
    const roomGame = hasRoom ? (room.gameId ?? 0) : 0;
    this.noteGame(roomGame);
    ChargeSourceUtil.setProductSourceByGameid(roomGame);
    if (hasRoom) this.enterRoom(room, roomGame);
    else if (room === NoRoom.tooPoor) this.offerGold();
    else if (room === NoRoom.tooRich) refuseRich();
    else {
      showMessage('未找到合适的房间！');
      reportQuickStart();
    }
  }

  private enterRoom(room: RoomItem, gameid: number): void {
    const gold = Number(UserData.sr);
    if (room.minscore > gold) return this.offerGold(room.vrRoomLv, room.minscore);
    if (room.maxscore !== -1 && room.maxscore <= gold) return refuseRich();
    const join = () => {
      showWaiting('加载中~');
      this.emit('hall', 'checkJoinRoom', room, true);
    };
    const isReady = pfbm.isShow('roomList') || isAlreadyEnterRoomList(gameid);
    if (isReady && !UpdateManager.getInstance().isUpdating()) return join();
    lobbyToolUtil.jumpOtherLayer({ gameid, callAfterSuccess: join });
    reportQuickStart();
  }

  /** Without a room he has too little for every one. */
  protected offerGold(level?: number, least?: number): void {
    this.emit('hall', 'enterRoomMinscore', level, least);
  }

  protected noteGame(gameId: number): void {
    HallData.setEnterGameId(gameId);
  }

  updateQuickStartTxt(): void {
    this.quickStartGameLabel.text = quickStartText();
  }

  onUpdateSR(): void {
    const gold = Number(UserData.sr) || 0;
    if (gold === (this.oldSr || -1)) return;
    this.oldSr = gold;
    this.updateQuickStartTxt();
  }

  // ---- the shop

  onShopBtn(_touch: unknown, page?: ShopPage): void {
    enterShop(page);
  }

  onUpdateStoreInfo(): void {
    const { awardCnt = 0 } = lobbyAwardController.getData('respShopAwardInfo') ?? {};
    this.shopPoint.active = awardCnt >= 1;
  }

  onBtnExchangeLayer(): void {
    enter(entries.exchange);
  }

  setExchangeBtnVisible(isShown: boolean): void {
    this.exchangeNode.active = isShown;
    HallData.setExchangeShowVisivle(isShown);
  }

  // ---- tasks, activities, friends

  onTaskBtn(): void {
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
    if (!isBuilt(entries.bag.screen)) return;
    pfbm
      .async()
      .ui(entries.bag.screen)
      .sp((bag: { checkAllRedPoint(): boolean } | null) => {
        if (this.checkIsInLobby()) this.bagRedPointNode.active = !!bag?.checkAllRedPoint();
      });
  }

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
    saveLocalDataByNumid(UserData.numid, PASS_OPENED, Date.now());
    enter(entries.battlePass);
  }

  onShowRivEvivEdav(): void {
    showWaiting(entries.battlePass.wait);
    open(entries.battlePass);
  }

  setRivEvivEdavBtnVisible(isShown: boolean): void {
    if (isShown) {
      this.showRivEvivEdavAs();
      this.showRivEvivEdavRed();
    } else for (const node of this.passNodes) node.active = false;
  }

  showRivEvivEdavAs(): void {
    const { season, status } = rivEvivEdavData.getActiveReddot() ?? {};
    this.kouShenActNode.active = season === SEASON && status === 1;
  }

  /** "New" until he has been there once, then the red dot. */
  showRivEvivEdavRed(): void {
    const isNew = readLocalDataByNumid(UserData.numid, PASS_OPENED, 0) === 0;
    this.kouShenActNewNode.active = isNew;
    this.kouShenActRedNode.active = !isNew && rivEvivEdavData.getActiveReddot()?.reddot === 1;
  }

  private get passNodes(): Node[] {
    return [this.kouShenActNode, this.kouShenActNewNode, this.kouShenActRedNode];
  }
}

const refuseRich = (): void => showMessage('您太富有了，请选择其他房间！');

const reportQuickStart = (): void => reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_GAME_QUICK, '点击快速开始');
