import * as read from '#framework/format/read';
import type { TreeNode } from '#net/roomTree/treeFile';
import { RoomListConfig } from '../roomTable/roomListConfig';

// What the server's config tree sets for the lobby. `HallData` offers all of this as its own.

let lobbyTreeExtInfo: Readonly<Record<string, string | string[]>> = {};

/** Takes the settings over, and the rooms into the room table. */
export function setTreeList(tree: TreeNode): void {
  lobbyTreeExtInfo = RoomListConfig.treeDataToRoomList(tree).extRespData;
}

export const getTreeExtInfo = (key: string): string => read.text(lobbyTreeExtInfo[key]);

/** The names of the screens that may open by themselves, of one kind. */
export const getPopupList = (kind: string): string[] => read.list(read.text)(lobbyTreeExtInfo[kind]);

const wholeNumber = (key: string): number => Number.parseInt(getTreeExtInfo(key), 10) || 0;

/** Which offer a player gets who has lost everything at a table. */
export const getReveageType = (): number => wholeNumber('nBankruptRevengeType');

/** The most that a doubling card can bring. */
export const getDoublePropMax = (): number => wholeNumber('nPropDoubleMax');
