import { resetTable } from '../table/table';
import { gameController2 } from './gameController2';
import { gameRoomController } from './gameRoomController';
import { tableController2 } from './tableController2';

export const controllers = [tableController2, gameController2, gameRoomController];

/** The controllers hear nothing more, and the table is empty. */
export function resetGame(): void {
  for (const controller of controllers) controller.clear();
  resetTable();
}
