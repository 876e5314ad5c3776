import { Sprite, visible } from '#engine';
import { loadRemoteImage, loadSmallBg } from '#framework/bundles/loadImages';
import { PropConfig } from '../inventory/index';
import { StoreConfig } from '../later';
import { lobbyToolUtil } from '../tools/lobbyToolUtil';
import type { LobbyView } from './lobbyView';

/** Shows the wallpaper that the player has chosen. The scene has its own for one that brings nothing to show. */
export function showWallpaper(lobby: LobbyView): void {
  const { lobbyAniBg, NodeLobbyBg } = lobby;
  const place = lobbyToolUtil.getBgIndexByPropType(PropConfig.lobbyBgType);
  const { pic, spine } = PropConfig.lobbyFashionBgProp[StoreConfig.lobbyFashionBgList[place]?.propid] ?? {};
  if (!pic && !spine) return;
  NodeLobbyBg.active = !spine;
  lobbyAniBg.active = !!spine;
  if (spine) lobbyAniBg.scale = Math.max(1, visible.height / lobbyAniBg.height);
  else {
    const sprite = NodeLobbyBg.getComponent(Sprite);
    loadSmallBg(sprite, pic, 'hall');
    loadRemoteImage(sprite, pic, 'hall', false, null, true);
  }
  lobby.emit(['roomList', 'moreGameList'], 'onUpdateBgUI', pic);
}
