import { askToUseDoubleCard } from '#games/common/views/doubleCard/index';
import { isBoxMode } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { TableData } from '../../model/table/TableData';
import { setAutoStart } from './countdown';

export const allowsDoubleCard = (): boolean => !isBoxMode() && !TableData.isFupanMode();

export function onDoubleCardTapped(): void {
  playEffect(SoundConfig.click);
  gameAnalyticsController.sendDoubleBtnEvent();
  // The next hand must not start behind the question.
  askToUseDoubleCard(() => setAutoStart(false));
}
