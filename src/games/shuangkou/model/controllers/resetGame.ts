import { isReplay } from '#games/common/model/replay/isReplay';
import { resetRoom, table } from '../table/table';
import { gameController } from './gameController';
import { gameRoomController } from './gameRoomController';
import { tableController } from './tableController';

export const controllers = [tableController, gameController, gameRoomController];

/** The controllers hear nothing more, and the table is empty. */
export function resetGame(): void {
  for (const controller of controllers) controller.clear();
  resetRoom();
  table.lasting.isFupan = isReplay();
}
