import type { MsgHandlers } from '#framework/events/controllerChannel';
import { hideLayer, openLayer } from '#games/common/model/layers';
import { UserData } from '#session/userData';
import { tell, ui } from '../bus';
import { isBoxMode } from '../controllers/currentRoom';
import type { GameEvents } from '../controllers/gameEvents';
import { userIdOf } from '../table/PlayerData';
import { NO_SEAT, OWN_SEAT, SEATS } from '../table/Seating';
import { TableData } from '../table/TableData';
import { timers } from './timers';

const { seatToLocal } = TableData;

export function showTrust(seat: number, on: boolean): void {
  if (seat === OWN_SEAT && on)
    openLayer('trustLayer', () => ui.async().ui('trustLayer').callFun('playBotAni'));
  if (seat === OWN_SEAT && !on) hideLayer('trustLayer');
  tell('playerInfo', 'trust', seat, on);
}

function countCards(seats: readonly number[]): void {
  tell('rememberLayer', 'updateMember');
  for (const seat of seats) tell('rememberLayer', 'updateOutRecord', seat, TableData.getGroupOutCard(seat));
}

/** Turns, plays and what they do to the stakes. */
export const playEvents: MsgHandlers<GameEvents> = {
  power() {
    tell(['dealCardLayer', 'buttonLayer'], 'turnOutCard');
    tell('buttonLayer', 'showContinueBtn', false);
    hideLayer('resultLayerNew');
    if (userIdOf(TableData.getSelf()) === UserData.getSelfUserID()) tell('dealCardLayer', 'checkHandCards');
  },

  clock: (seat, clock) => tell(['playerLayer', 'playerInfo'], 'clock', seat, clock),
  trust: showTrust,

  outCards(seat) {
    const { outCardsCount, isReconntce } = TableData.getOutCards(seat);
    // After a move of auto-play's his buttons are still open. One that is told again may be older than his turn.
    if (seat === OWN_SEAT && !isReconntce) tell('buttonLayer', 'endTurn');
    // The clock would run on until the next turn, over a pass, and after a bomb for longer.
    if (!isReconntce && !TableData.isFupanMode()) tell('playerInfo', 'clock', NO_SEAT);
    if (!outCardsCount) tell(['playerPanel', 'dealCardLayer'], 'pass', seat);
    else {
      if (seat !== OWN_SEAT) tell('playerPanel', 'setHandCardNum', seat);
      tell('dealCardLayer', 'outCards', seat);
      tell('playerPanel', 'pass', seat, false);
      if (TableData.getIsDoubleBomb()) tell('tableLayer', 'gameMut');
    }
    countCards([seat]);
  },

  allOutRecord: () => countCards(SEATS.map(seatToLocal)),

  winOrder(seat, order) {
    const { outCardsCount, isReconntce } = TableData.getOutCards(seat);
    // A player who comes back, and a replay that jumps, find the places taken.
    const isNews = outCardsCount > 0 && !isReconntce && !UserData.isBackground;
    timers.after(0.1, () => tell('playerPanel', 'winOrder', seat, order, isNews));
  },

  gameMut() {
    // A doubled bomb's animation brings the new multiple itself.
    if (!(TableData.getIsDoubleBomb() && TableData.isPlaying())) tell('tableLayer', 'gameMut');
  },

  gameGone({ sSeat, iGongXian }) {
    if (seatToLocal(sSeat) === OWN_SEAT) tell('playerInfo', 'updateGone', OWN_SEAT, iGongXian);
  },

  bombBonus({ nBonus }) {
    // A replay that jumps passes over many bombs at once.
    if (isBoxMode() || UserData.isBackground) return;
    for (const [seat, gold] of nBonus.entries()) tell('playerInfo', 'showBombBonus', seatToLocal(seat), gold);
  },
};
