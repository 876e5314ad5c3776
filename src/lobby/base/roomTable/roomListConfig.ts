import { GameConfig } from '#framework/config/gameConfig';
import type { TreeNode } from '#net/roomTree/treeFile';
import type { RoomItem, RoomTable } from '#session/rooms/roomTable';
import { RoomListConfig_test } from './testTable';
import { childrenOf, readLobbySettings, readRoom } from './treeNodes';

/** The tree can hold a room in two versions. */
const RoomDataTypeAB = { A: 0, B: 1 } as const;

type Rooms = Required<RoomTable>;

const RoomListConfig_pro: Rooms = { info: {}, Friend: {} };

/** A list in a game's place only tells which versions of its rooms are wanted. */
const RoomListConfig_dev = {
  info: { 42038: [{ name: '普通房', group: 2, roomDataTypeAB: RoomDataTypeAB.B }] },
  Friend: {},
} as unknown as Rooms;

/** By server set. */
const builtIn = [RoomListConfig_test, RoomListConfig_dev, RoomListConfig_pro];

let live: Rooms = { info: {}, Friend: {} };

/** Ids and groups come as numbers and as texts. */
const equal = (a: unknown, b: unknown): boolean => String(a) === String(b);

const versionOf = (room?: Partial<RoomItem>): number => room?.roomDataTypeAB ?? RoomDataTypeAB.A;

function wantedVersion(gameId: string, room: RoomItem): number {
  const choices: unknown = RoomListConfig.getRoomListConfig().info[gameId];
  const found = RoomListConfig.checkRoomDataIsSame(room, choices);
  return versionOf(found === false ? undefined : (choices as RoomItem[])[found]);
}

/** Adds a room to its game; of two with the same name and group the wanted version stays. */
function addRoom(gameId: string, rooms: RoomItem[], room: RoomItem): void {
  const twin = RoomListConfig.checkRoomDataIsSame(room, rooms);
  if (twin === false) rooms.push(room);
  else if (versionOf(rooms[twin]) !== wantedVersion(gameId, room)) rooms[twin] = room;
}

/** All rooms that the lobby can open: the one table that everybody holds, changed in place as trees come. */
export const RoomListConfig = {
  /** What the client brings along for the running server set. */
  getRoomListConfig(): Rooms {
    return builtIn[GameConfig.value] ?? RoomListConfig_test;
  },

  getRoomListConfigTemp(): Rooms {
    return live;
  },

  setRoomListConfigTemp(table: Rooms): void {
    live = table;
  },

  /** Takes over the tree's games and leaves the others. Also gives the tree's settings for the lobby. */
  treeDataToRoomList(tree: TreeNode) {
    for (const [key, node] of childrenOf(tree)) {
      const { id, name, title, flag, xianShangSai } = node.ext ?? {};
      if (!id) {
        console.log('treeDataToRoomList not ext:', key);
        continue;
      }
      const data: RoomItem[] = [];
      live.info[id] = { gameid: id, name, title, flag, xianShangSai, data };
      for (const [, child] of childrenOf(node)) {
        const room = readRoom(child);
        if (room.boxRoomIndex == null) addRoom(id, data, room);
        else live.Friend[room.boxRoomIndex] = room;
      }
    }
    return { roomListInfo: live, extRespData: readLobbySettings(tree) };
  },

  /** Where in the list the room with the same name and group is. */
  checkRoomDataIsSame(room: RoomItem | undefined, list: unknown): number | false {
    if (!room || !Array.isArray(list)) return false;
    const found = list.findIndex(({ name, group }) => equal(name, room.name) && equal(group, room.group));
    return found >= 0 && found;
  },
};
