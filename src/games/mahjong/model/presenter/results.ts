import type { MsgHandlers } from '#framework/events/controllerChannel';
import { hideLayer, openLayer } from '#games/common/model/layers';
import type { Timers } from '#games/common/model/Timers';
import { tell } from '../bus';
import type { ResultEvents } from '../controllers/gameEvents';
import { isReady } from '../table/PlayerData2';
import { hasBoxEnded } from '../table/room';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';
import { ENUM_GAME_STEP } from '../tiles/Constants';
import { recordBoxGameResult, recordGameResult } from './localRecords';
import { resumeTotals } from './totals';

const { getIsBoxMode, isFupanMode } = TableData2;

/** The game is over, no hand's end is about to open its totals, and he does not wait for the next game yet. */
function areTotalsDue(): boolean {
  const self = TableData2.getSelf();
  const isHandEnding = table.gameStep === ENUM_GAME_STEP.GAME_STEP_WIN_LOST;
  return TableData2.isBoxLastRound() && !isFupanMode() && !isHandEnding && !!self && !isReady(self);
}

/** What is still open of the last hand's end would hide the next one. */
export function hideResults(): void {
  hideLayer('resultLayer');
  hideLayer('totalResult');
}

export const results = (timers: Timers): MsgHandlers<ResultEvents> => ({
  result(result) {
    hideLayer('talkLayer');
    // A private table's last game ends with its totals, which the win animation opens.
    if (!TableData2.isBoxLastRound()) {
      openLayer('resultLayer', () => {
        tell('resultLayer', 'setActive', false);
        tell('resultLayer', 'onUpdateResult', result);
        if (!isFupanMode()) tell('downUpLayer', 'onWinLost');
      });
      if (!getIsBoxMode() && !isFupanMode()) recordGameResult(result);
    }
    timers.after(0, () => tell('aniLayer', 'showWinAni', result));
  },
  extraBonus: () => tell('resultLayer', 'updateExtraBonus'),

  roomRuleEx(rule) {
    tell('btnLayer', 'roomRuleEx');
    tell('baseLayer', 'gameRule', rule);
    tell('playerManager', 'updateIcon');
    if (table.gameStep === ENUM_GAME_STEP.GAME_STEP_NONE)
      tell('btnLayer', 'showBtn', TableData2.getShowBtn());
    tell('btnLayer', 'showBoxGameInfo', getIsBoxMode());
  },
  gameTimeInfo(games, countsHand) {
    tell('btnLayer', 'showBoxGameCount', games.nGameTime > 0 && !table.room.roomRule?.nInitScore);
    tell('btnLayer', 'updateBoxGameCount', games.nCurGameTime, games.nGameTime);
    const rule = table.room.roomRule;
    const hasJustEnded = rule && getIsBoxMode() && games.nFirstFlag === 1 && hasBoxEnded(rule, games);
    if (hasJustEnded && !isFupanMode()) recordBoxGameResult(rule, games);
    tell('wlRecord', 'updateRecord', games);
    // The end of the hand that it counts opens them, before or after this message.
    if (!countsHand && areTotalsDue()) resumeTotals();
  },
});
