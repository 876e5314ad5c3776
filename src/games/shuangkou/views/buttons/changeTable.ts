import { hideLayer } from '#games/common/model/layers';
import { tell } from '../../model/bus';
import { isLineUp } from '../../model/controllers/currentRoom';
import { tableController } from '../../model/controllers/tableController';
import { offerContinue } from '../between/side';

export function hideResults(): void {
  hideLayer('resultLayer');
  hideLayer('resultLayerNew');
}

/** The presenter reports a refusal; the search ends with it, and the player can try again. */
export function changeTable(): void {
  if (isLineUp()) tell('matchLayer', 'showUI');
  hideResults();
  tableController.sendChangeTable(isChanged => {
    if (!isChanged) {
      tell('matchLayer', 'resetUI');
      return offerContinue();
    }
    if (isLineUp()) {
      tell('matchLayer', 'showUI');
      tell('buttonLayer', 'showContinueBtn', false);
    }
    tell(['buttonLayer', 'resultLayerNew'], 'showBtnPropDouble', false);
  });
}
