import type { TreeNode } from '#net/roomTree/treeFile';
import { RoomListConfig } from '../rooms/roomTable/roomListConfig';

// What the server's config tree sets for the lobby. `HallData` offers all of this as its own.

let lobbyTreeExtInfo: Readonly<Record<string, any>> = {};

/** Takes the settings over, and the rooms into the room table. */
export function setTreeList(tree: TreeNode): void {
  lobbyTreeExtInfo = RoomListConfig.treeDataToRoomList(tree).extRespData;
}

/** A text, but for the lists of popups. */
export const getTreeExtInfo = (key: string): any => lobbyTreeExtInfo[key] ?? '';

const wholeNumber = (key: string): number => Number.parseInt(getTreeExtInfo(key), 10) || 0;

/** Which offer a player gets who has lost everything at a table. */
export const getReveageType = (): number => wholeNumber('nBankruptRevengeType');

/** The most that a doubling card can bring. */
export const getDoublePropMax = (): number => wholeNumber('nPropDoubleMax');
