import { hideLayer } from '#games/common/model/layers';
import { tell } from '../bus';
import { resetHand } from '../table/table';

/** Takes the last hand off the table. */
export function resetUI(): void {
  resetHand();
  tell(
    ['dealCardLayer', 'buttonLayer', 'menuLayer', 'playerPanel', 'playerInfo', 'playerScorePanel'],
    'resetUI',
  );
  hideLayer('resultLayer');
  hideLayer('resultLayerNew');
}
