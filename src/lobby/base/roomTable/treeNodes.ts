import type { TreeNode } from '#net/roomTree/treeFile';
import type { RoomItem } from '#session/rooms/roomTable';

/** The nodes below a node, whole-number keys first. */
export const childrenOf = ({ children }: TreeNode): [key: string, node: TreeNode][] =>
  Object.entries(children ?? {});

/** In the tree every value is a text. What is no JSON is meant as it stands. */
function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The ids that the room's servers have under a name; the tree writes it as "roomid" or as "roomId". */
const serverIds = (servers: TreeNode[], name: string): number[] =>
  servers
    .flatMap(({ ext }) => Object.entries(ext ?? {}))
    .filter(([key]) => key === name || key === name.toLowerCase())
    .map(([, text]) => Number(text))
    .filter(id => id);

/** A room as the tree describes it. */
export function readRoom(node: TreeNode): RoomItem {
  const fields = Object.entries(node.ext ?? {}).map(([key, text]) => [key, parsed(text)]);
  const { gameid, ...room } = Object.fromEntries(fields);
  if (gameid !== undefined) room.gameId = gameid;
  const { randPeople, randPeopleMax, randPeopleMin } = room;
  if (randPeopleMin && randPeopleMax) room.randPeople = [randPeopleMin, randPeopleMax];
  else if (randPeople !== undefined) room.randPeople = [randPeople].flat();
  const servers = childrenOf(node).map(([, server]) => server);
  if (servers.length) {
    room.roomId = serverIds(servers, 'roomId');
    room.appId = serverIds(servers, 'appId');
  }
  return room;
}

const popups = ['popActive', 'popFunction', 'popOther', 'popAd'];

/** The tree's settings for the lobby: texts, but for the popups lists of screen names. */
export function readLobbySettings({ ext = {} }: TreeNode): Record<string, string | string[]> {
  const settings: Record<string, string | string[]> = { ...ext };
  for (const key of popups.filter(name => name in ext)) {
    const names = parsed(ext[key]);
    if (!Array.isArray(names)) console.error(`the room tree's ${key} is no list:`, ext[key]);
    settings[key] = Array.isArray(names) ? names : [];
  }
  return settings;
}
