import { hideLayer } from '#games/common/model/layers';
import { tell } from '../bus';

/** Takes the last hand off the table. */
export function resetUI(): void {
  tell(
    ['dealCardLayer', 'buttonLayer', 'menuLayer', 'playerPanel', 'playerInfo', 'playerScorePanel'],
    'resetUI',
  );
  hideLayer('resultLayer');
  hideLayer('resultLayerNew');
}
