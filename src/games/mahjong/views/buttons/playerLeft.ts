import { Hall } from '#framework/hall';
import { showNotice, showQuestion, showToast } from '#games/common/model/boxes';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import type { PlayerData2 } from '../../model/table/PlayerData2';
import { TableData2 } from '../../model/table/TableData2';
import type { StartButtons } from './StartButtons';

/** Tells who has left the table, and offers what can be done without him. */
export function showPlayerLeft(buttons: StartButtons, local: number, player: PlayerData2): void {
  if (TableData2.isFupanMode()) return;
  const isSelf = local === OWN_LOCAL_SEAT;
  // Who has lost his seat may have gone on already, and would have no button left.
  if (Hall.roomController.checkMatchRoom() || (isSelf && TableData2.getKickReason())) buttons.offer(true);
  else if (isSelf) buttons.showBtnChangeTable(false);
  // He knows, and the notice would cover what he is offered now.
  if (isSelf) return;
  if (!TableData2.getIsBoxMode()) return showToast(`玩家${player.nickname}退出游戏。`);

  buttons.updateCopyBtnVisible(true);
  // From the totals everybody goes when he likes.
  if (TableData2.isBoxLastRound() && TableData2.getResultData()?.nEscapeSeat !== player.sitorder) return;
  const text = `玩家${player.nickname}已经退出游戏，对局结束。`;
  if (local === TableData2.seatToLocal(TableData2.getRoomHostSeat())) showQuestion(text);
  else {
    showNotice(text);
    if (!TableData2.isBoxLastRound()) buttons.onMsgShowBtn(TableData2.getShowBtn());
  }
}
