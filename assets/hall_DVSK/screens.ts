/*
 * Offers DVSK variants of the hall scene, room tile and room list under the same keys as the main
 * hall map, plus `gameMoreLayer`, which that map lacks.
 */
import type { Named } from '#framework/ui/names';

export const scenes = {
  hall: () => import('../../src/lobby/shell/scene/HallDVSKScreen'),
};

export const screens = {
  gameMoreLayer: () => import('../../src/lobby/features/games/more/GameMoreLayerDVSKScreen'),
  roomItem: () => import('../../src/lobby/features/rooms/list/RoomItemDVSKScreen'),
  roomList: () => import('../../src/lobby/features/rooms/list/RoomListDVSKScreen'),
};

declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
