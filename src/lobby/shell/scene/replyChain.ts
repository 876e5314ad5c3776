import { fetchQuietly } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { clone } from '#framework/util/values';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { RoomListConfig } from '#lobby/base/roomTable/roomListConfig';
import type { LobbyView } from '#lobby/base/visit/lobbyView';
import { lobbyRoomController } from '#lobby/features/rooms/index';
import { toolController } from '#net/roomTree/toolController';
import type { TreeNode } from '#net/roomTree/treeFile';
import { keepAsking } from '#session/links/keepAsking';
import { respUIInfo } from './realNameGate';
import { tellRooms } from './returning';
import { onFinishTreeConfig } from './startFeatures';

const panels = ['hallBottom', 'hallGameInfoLayer', 'hallLeftPanel', 'hallTopPanel'] as const;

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
  lobby.emit(panels, 'respUIInfo');
  respUIInfo(lobby);
  lobbyGameListController.initLobbyGameList(gameList ?? {});
  lobbyRoomController.initRoomListInfo();
  tellRooms(lobby);
  keepAsking(lobby, () => onFinishTreeConfig(lobby));
  performance.mark('lobby-filled');
  fetchQuietly();
  return true;
}
