import { component, fields, Node, Sprite } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { SCENE_STATUS } from '#framework/analytics/marks';
import { loadRemoteImage, loadSmallBg } from '#framework/bundles/loadImages';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showWallpaper } from '#lobby/base/tools/wallpaper';
import { LobbyScene } from './lobbyScene';
import { askForAppleSession } from './nativeResults';
import { checkDir } from './oldPackage';

/** The cameras that draw the lobby: its background, its panels, and what floats above them. */
const LIVE = [0, 1, 4];
/** The one that takes a still picture of it, and the one that draws that picture. */
const STILL = [2, 3];

/** The collection edition's lobby. The UI bus knows it as "hall". */
@activeUIEmit
@component('Hall')
export class HallScene extends fields(LobbyScene, { CameraNodes: [Node] }) {
  override start(): void {
    if (analyticsController.sceneStatus !== SCENE_STATUS.LOGIN_HALL)
      analyticsController.sceneStatus = SCENE_STATUS.GAME_BACK_HALL;
    checkDir();
    super.start();
  }

  protected override listen(): void {
    super.listen();
    askForAppleSession();
  }

  override updateDressInfoUI(): void {
    const picture = showWallpaper(this.NodeLobbyBg, this.lobbyAniBg);
    if (!picture) return;
    const sprite = this.NodeLobbyBg.getComponent(Sprite);
    loadSmallBg(sprite, picture, 'hall');
    loadRemoteImage(sprite, picture, 'hall', false, null, true);
    this.emit(['roomList', 'moreGameList'], 'onUpdateBgUI', picture);
  }

  /** A view covers the whole lobby, or has gone. Meanwhile a picture is cheaper than the lobby. */
  override hears() {
    return {
      ...super.hears(),
      hideLobbyNode: (): void => this.turnOn(STILL, LIVE),
      showLobbyNode: (): void => this.turnOn(LIVE, STILL),
    };
  }

  /** The picture has to be taken before the lobby goes dark. */
  private turnOn(on: number[], off: number[]): void {
    for (const slot of on) this.CameraNodes[slot].active = true;
    for (const slot of off) this.CameraNodes[slot].active = false;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    hall: HallScene;
  }
}
