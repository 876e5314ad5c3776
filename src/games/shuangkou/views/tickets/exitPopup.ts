import { Hall } from '#framework/hall';
import { ui } from '../../model/bus';
import { isOpenTicketAct } from '../../model/controllers/currentRoom';
import { ENUM_PLAYER_STATE } from '../../model/gameDefine';
import { ResultFlag } from '../../model/table/hand';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { setAutoStart } from '../between/countdown';
import { countExitPopup, exitPopupsToday } from './dailyCounts';
import { ticketProgress } from './progress';

const USUAL_POPUPS_A_DAY = 3;

/** Whether a player who wants to leave is reminded of his coupons first. */
export function checkPopTicektActLayer(): boolean {
  const { popMax = USUAL_POPUPS_A_DAY } = Hall.HallData.getTicketActConfig().LobbyConfig ?? {};
  const self = TableData.getSelf();
  const couldPlayOn =
    self.isVaildPlayer() &&
    // His hand would begin behind it, and hold him.
    self.playState !== ENUM_PLAYER_STATE.ZW_PLAYER_STATE_READY &&
    !TableData.isSelfPlaying() &&
    TableData.getResultFlag(OWN_SEAT) !== ResultFlag.outOfGold;
  return isOpenTicketAct() && couldPlayOn && !ticketProgress().isDone && exitPopupsToday() < popMax;
}

export function showTicketActLayer(): void {
  if (ui.isShow('ticketActLayer')) return;
  setAutoStart(false);
  countExitPopup();
  ui.async().ui('ticketActLayer').show().autoTop();
}
