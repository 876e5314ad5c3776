import { gameController2 } from '../../model/controllers/gameController2';
import { TableData2 } from '../../model/table/TableData2';
import { isHandRunning } from '../../model/tiles/Constants';

export const isBetweenHands = (): boolean => !isHandRunning(TableData2.getGameStep());

export const allowsDoubleCard = (): boolean => !gameController2.isBoxMode() && !TableData2.isFupanMode();
