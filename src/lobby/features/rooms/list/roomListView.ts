import { Edges, fields, instantiate, Label, Node, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { getSceneName, isAlreadyEnterRoomList } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { purseText } from '#framework/format/amounts';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { roomListChannel } from '#lobby/base/gameList/roomListChannel';
import { openFeature } from '#lobby/base/screens/openFeature';
import { openShop } from '#lobby/base/screens/openScreen';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { hasShopAward } from '#lobby/features/shop/index';
import { UpdateManager } from '#platform/update/index';
import { RoomData, RoomManager } from '#session/rooms/index';
import { NoRoom } from '#session/rooms/recommend';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { chooseRoom } from '../quickStart/chooseRoom';
import { quickStartText } from '../quickStart/quickStartText';
import { ContestEntries } from './contestEntries';
import { showDownload, showTabs } from './gameTabs';
import { margin } from './margins';
import { RoomGrid } from './roomGrid';
import { RoomTile } from './roomTile';
import { shapeOf, tilesOf } from './tiles';

const { DVDDZ, DVSK, GanDengYan, MWSK, VQSK } = GameIDList;

const visits: Record<number, [event: number, label: string]> = {
  [DVSK]: [TK_ID.ZW_TK_EVENT_BTN_ROOM_DVSK, '点击Drova页签'],
  [VQSK]: [TK_ID.ZW_TK_EVENT_BTN_ROOM_VQSK, '点击Fenka页签'],
  [MWSK]: [TK_ID.ZW_TK_EVENT_BTN_ROOM_MWSK, '点击Mesrin页签'],
};

/** The shop's pages behind the two currencies. */
const purses: Record<string, [event: number, label: string]> = {
  gold: [TK_ID.ZW_TK_EVENT_BTN_ROOM_GOLD, '点击金币资源条'],
  zuanshi: [TK_ID.ZW_TK_EVENT_BTN_ROOM_DIAMOND, '点击钻石资源条'],
};

/** The rooms of a game, with tabs for the games of its kind. Whoever opens it says which game. */
export abstract class RoomListView extends fields(ContestEntries, {
  title: Label,
  leftBtnList: Node,
  /** What the tiles are copied from. */
  roomItem: Node,
  content: Node,
  sr: Label,
  yb: Label,
  quickStartGameLabel: Label,
  storeRedPointNode: Node,
}) {
  /** Its tiles serve one game after the other. */
  override isKept = true;
  /** The number of games from which on there are tabs. */
  protected abstract readonly tabsFrom: number;
  protected abstract openRules(): void;

  override onEnable(): void {
    this.setRoomItemInfo();
    this.onUpdateSR();
    this.onUpdateYB();
    this.updateApply();
    this.onUpdateStoreInfo();
    this.onShowDaJiangSai();
    this.askForOffers();
  }

  override hears() {
    return {
      onUpdateSR: (): void => {
        this.onUpdateSR();
        this.updateRecommend();
      },
      // The sender writes the audition's data on this turn.
      updateApply: (): void => void this.scheduleOnce(this.updateApply, 0.1),
      onUpdateYB: this.onUpdateYB.bind(this),
      updateAuditionBtnRed: this.updateAuditionBtnRed.bind(this),
      hideLiabilityFreeGift: this.hideLiabilityFreeGift.bind(this),
      updateStoreInfo: this.onUpdateStoreInfo.bind(this),
      updateInfo: this.onUpdateInfo.bind(this),
    };
  }

  /** Shows the game at a place in the lobby's list; without one it only brings the tabs up to date. */
  setRoomItemInfo(place?: number | string): void {
    const game = place === undefined ? null : HallData.getGameListConfig()[Number(place)];
    if (!game) return this.updateLeftBtnUI();
    const gameId = Number(game.gameid);
    const { data: rooms = [], title = '' } = RoomData.getRoomInfo().info?.[gameId] ?? {};
    this.curRoomId = gameId;
    RoomManager.getInstance().updateRoomPlayerCntByGameid(gameId);
    this.updateAudition(gameId);
    this.onShowXianShangSai(gameId);
    this.onShowDaJiangSai();
    this.updateLeftBtnUI();
    this.title.text = GameInfoList[gameId]?.name || title;
    this.setItems(gameId, rooms);
    if (visits[gameId]) reportEvent(...visits[gameId]);
    this.updateRecommend();
    this.dvddzIcon.active = gameId !== DVDDZ && HallData.getHasLoaclGame(DVDDZ);
    this.onEnterGameRoom();
  }

  setItems(gameId: number, rooms: RoomItem[]): void {
    const tiles = tilesOf(gameId, rooms, HallData.getJumpGame(gameId));
    const counts = RoomData.getPlayerCntData(gameId);
    for (const [i, room] of tiles.entries()) {
      const tile = this.tileAt(i);
      const { randPeople, roomId, row } = room;
      tile.setData(room, i);
      if (counts && roomId)
        tile.updatePeopleNum({ row, count: counts[roomId[0]] ?? 0, randCount: randPeople });
    }
    for (const node of this.content.children.slice(tiles.length)) node.active = false;
    this.grid.fit(shapeOf(tiles));
    this.grid.scrollTo();
  }

  private get grid(): RoomGrid {
    return this.content.getComponent(RoomGrid)!;
  }

  /** The tiles that are seen. */
  private get tiles(): RoomTile[] {
    return this.content.children.filter(({ active }) => active).map(node => node.getComponent(RoomTile)!);
  }

  private tileAt(index: number): RoomTile {
    const node = this.content.children[index] ?? instantiate(this.roomItem);
    if (!node.parent) this.content.addChild(node);
    node.active = true;
    return node.getComponent(RoomTile)!;
  }

  /** Enters the room to which a task has sent the player. */
  onEnterGameRoom(): void {
    const { gameid, vslvl } = RoomData.getEnterGameRoom();
    RoomData.clearEnterGameRoom();
    if (gameid === undefined || vslvl === undefined) return;
    const index = this.tiles
      .map(tile => tile.getData()!)
      .findIndex(room => Number(room.gameId) === Number(gameid) && room.vrRoomLv === Number(vslvl));
    if (index >= 0) this.emit('roomItem', 'enterGameBtn', index);
  }

  /** Marks the room that suits the player's gold, which the quick start takes, and brings it into view. */
  updateRecommend(): void {
    const { curRoomId } = this;
    if (!curRoomId) return;
    let recommended = chooseRoom(curRoomId);
    for (const tile of this.tiles) {
      const wasIt = tile.isRecommended;
      if (!tile.updateRecommend(recommended)) continue;
      if (!wasIt) this.grid.scrollTo(tile.node);
      // Another tile can stand for the same room.
      recommended = NoRoom.between;
    }
    this.updateQuickStartTxt(curRoomId);
  }

  updateQuickStartTxt(gameId: number): void {
    this.quickStartGameLabel.text = quickStartText(gameId);
  }

  updateLeftBtnUI(): void {
    const { curRoomId, leftBtnList } = this;
    const kind = GameInfoList[curRoomId]?.roomTag;
    const games = HallData.getGameListConfig()
      .filter(({ roomTag }) => kind && roomTag === kind)
      .map(({ gameid }) => Number(gameid));
    leftBtnList.active = games.length >= this.tabsFrom;
    // The rooms take the place of tabs that are not there.
    this.content.parent!.getComponent(Edges)!.top = leftBtnList.active ? margin.belowTabs : margin.top;
    showTabs(leftBtnList, games, curRoomId);
  }

  onGameBtn(touch: Touch | null, gameId: number): void {
    if (touch) playClick();
    const place = HallData.placeOfGame(gameId);
    if (place < 0) return;
    const updates = UpdateManager.getInstance();
    if (isAlreadyEnterRoomList(gameId) || !updates.isSupportUpdate(gameId)) {
      this.setRoomItemInfo(place);
      roomListChannel.HandleMsg('opened', gameId);
    } else if (updates.isUpdating()) showMessage('当前已有游戏在下载中，请稍后再试~');
    else {
      lobbyToolUtil.jumpOtherLayer({ gameid: gameId });
      showToast('游戏开始下载，请稍后...', 1.5);
    }
  }

  onUpdateInfo(gameId: number | string, percent: number): void {
    showDownload(this.leftBtnList, gameId, percent);
  }

  onUpdateSR(): void {
    this.sr.text = purseText(UserData.sr);
  }

  onUpdateYB(): void {
    this.yb.text = purseText(UserData.yb);
  }

  onUpdateStoreInfo(): void {
    this.storeRedPointNode.active = hasShopAward();
  }

  onBtnShop(_touch: Touch | null, page: string): void {
    playClick();
    openShop(page);
    reportEvent(...purses[page]);
  }

  onQuickStartGameBtn(): void {
    playClick();
    this.emit('hallBottom', 'quickStartGame', this.curRoomId);
  }

  onBtnHelp(): void {
    playClick();
    if (this.curRoomId === GanDengYan) openFeature('ruleLobby_42225');
    else this.openRules();
  }

  override close(): void {
    if (getSceneName() === SceneName.hall) this.emit('HallTouchRotation', 'backToHall', 2);
    super.close();
  }
}
