import { hideLayer } from '#games/common/model/layers';
import { protocolManager } from '#net/messages/ProtocolManager';
import { tell } from '../../model/bus';
import { isLineUp } from '../../model/controllers/currentRoom';
import { tableController } from '../../model/controllers/tableController';
import { GLProtocol } from '../../model/messages/GLProtocol';
import { showOut, TOO_POOR } from '../../model/presenter/notices';
import { TableData } from '../../model/table/TableData';
import { offerContinue } from '../between/side';

const KICK = GLProtocol.msgKickReason.ENUM.FLAG;

const OUT: Readonly<Record<number, string | undefined>> = {
  [KICK.KICK_REASON_RS_LOW_LIMIT]: TOO_POOR,
  [KICK.KICK_REASON_RS_HIGH_LIMIT]: '您太富有了，请选择其他房间！',
};

export function hideResults(): void {
  hideLayer('resultLayer');
  hideLayer('resultLayerNew');
}

/** The presenter reports a refusal; the search ends with it, and the player can try again. */
export function changeTable(): void {
  // No table takes him, and the desktop shell's relay would not say so.
  const reason = OUT[TableData.getKickReason()];
  if (protocolManager.desktopShell && reason) return showOut(reason);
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
