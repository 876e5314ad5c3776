import { GameConfig } from '#framework/config/gameConfig';
import { clone } from '#framework/util/values';
import { toolController } from '#net/roomTree/toolController';
import type { TreeNode } from '#net/roomTree/treeFile';
import { HallData } from '../data/hallData';
import { lobbyGameListController } from '../games/lobbyGameListController';
import { lobbyRoomController } from '../rooms/controllers/lobbyRoomController';
import { RoomListConfig } from '../rooms/roomTable/roomListConfig';
import type { LobbyView } from './lobbyView';
import { respUIInfo } from './realNameGate';
import { recordWatch } from './recordWatch';
import { tellRooms } from './returning';
import { onFinishTreeConfig } from './startFeatures';

const panels = ['hallBottom', 'hallGameInfoLayer', 'hallLeftPanel', 'hallTopPanel'];

/** The rooms that the server offers. The test servers have no tree: there the client's own table stands for it. */
function roomTree(): TreeNode {
  if (GameConfig.value !== 0) return toolController.getTreeData();
  const rooms = clone(RoomListConfig.getRoomListConfig());
  RoomListConfig.setRoomListConfigTemp(rooms);
  return rooms as object as TreeNode;
}

/**
 * Fills the lobby from the player's record, which has come. Answers false while the room tree is missing.
 */
export function fillLobby(lobby: LobbyView): boolean {
  const tree = roomTree();
  if (!Object.keys(tree).length) return false;
  HallData.setTreeList(tree);
  const { featureConfigInfo, gameList } = HallData.getLobbyUserAwardInfo();
  HallData.setUIInfo(featureConfigInfo);
  lobby.emit(panels, 'respUIInfo', HallData.getUIInfo());
  respUIInfo(lobby);
  lobbyGameListController.initLobbyGameList(gameList ?? {});
  lobbyRoomController.initRoomListInfo();
  recordWatch.onComplete();
  tellRooms(lobby);
  onFinishTreeConfig(lobby);
  performance.mark('lobby-filled');
  return true;
}
