import { hideLayer } from '#games/common/model/layers';
import { protocolManager } from '#net/messages/ProtocolManager';
import { tell } from '../../model/bus';
import { isLineUp } from '../../model/controllers/currentRoom';
import { tableController } from '../../model/controllers/tableController';
import { showOut, TOO_POOR } from '../../model/presenter/notices';
import { cardSide, offerContinue } from '../between/side';

export function hideResults(): void {
  hideLayer('resultLayer');
  hideLayer('resultLayerNew');
}

/** The presenter reports a refusal; the search ends with it, and the player can try again. */
export function changeTable(): void {
  // No table takes him, and the desktop shell's relay would not say so.
  if (protocolManager.desktopShell && cardSide.isRuined()) return showOut(TOO_POOR);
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
