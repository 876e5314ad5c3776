import { component, fields, Node, Sprite } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { SCENE_STATUS } from '#framework/analytics/marks';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { lobbyPropController } from '#lobby/base/props/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { showWallpaper } from '#lobby/base/tools/wallpaper';
import { onResetScore } from '#lobby/features/contests/index';
import { RoomListView } from './roomListView';

const PLAIN = 'res/texture/public/common/normal_bg';
/** The shop's grand prize match is opened among the rooms. */
const AMONG_ROOMS = 2;

/** The rooms in the collection edition, on the wallpaper that the player has chosen for the lobby. */
@activeUIEmit
@component('RoomList')
export class RoomList extends fields(RoomListView, { lobbyBgNode: Node, lobbyAniBg: Node }) {
  protected readonly tabsFrom = 1;

  override onEnable(): void {
    analyticsController.sceneStatus = SCENE_STATUS.ROOM_LIST;
    super.onEnable();
    this.updateDressInfoUI();
    lobbyPropController.follow(this, { DressPropInfo: () => this.updateDressInfoUI() });
  }

  override onDisable(): void {
    analyticsController.sceneStatus = SCENE_STATUS.LOGIN_HALL;
  }

  override hears() {
    return {
      ...super.hears(),
      onUpdateBgUI: this.onUpdateBgUI.bind(this),
      updateRoomConfig: this.updateAudition.bind(this),
      onBtnResetScoreCB: (): void => onResetScore(this),
    };
  }

  updateDressInfoUI(): void {
    this.initLobbyBgUI();
  }

  /** Shows the wallpaper at a place in the shop's list, or the player's own. */
  initLobbyBgUI(place?: number): void {
    const picture = showWallpaper(this.lobbyBgNode, this.lobbyAniBg, place);
    if (picture) for (const each of [PLAIN, picture]) this.onUpdateBgUI(each);
  }

  onUpdateBgUI(picture?: string): void {
    loadRemoteImage(this.lobbyBgNode.getComponent(Sprite), picture, 'hall');
  }

  override onBtnDaJiangSai(): void {
    analyticsController.goodsExposureScene = AMONG_ROOMS;
    super.onBtnDaJiangSai();
  }

  protected hasGift(): boolean {
    return this.curRoomId === GameIDList.DVDDZ;
  }

  protected openRules(): void {
    openFeature('settingLayer').callFun('onCheckPanel', 'Toggle2', this.curRoomId).playAnimation();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    roomList: RoomList;
  }
}
