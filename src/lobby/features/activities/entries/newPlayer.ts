import { TK_ID } from '#framework/analytics/ids';
import { hoursAtLeast } from '#framework/format/times';
import { HallData } from '#lobby/base/data/hallData';
import { type Entry, picture } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { enter, LOADING, type Way } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { onArrival } from '#lobby/base/purchase/index';
import type { Reply } from '#lobby/base/requests/answers';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { awardWaits, type NewPlayerAward } from '#lobby/base/requests/subsidies';
import { onNewDay } from '#session/newDay';
import { newPlayerAwardController } from '../newPlayers/newPlayerAwardController';
import { isFirstOnDevice, noteReturn } from './newPlayerPopup';

const way: Way = {
  screen: 'NewPlayerAward',
  event: [TK_ID.ZW_TK_EVENT_BTN_NEW_PALYER_WAWRD, '点击大厅新人福利按钮'],
  sells: true,
  wait: LOADING,
  moves: true,
};

/** What new players get in their first days. */
export const newPlayerEntry = {
  name: 'newPlayerAwardNode',
  text: '新人',
  icon: picture('sprout'),
  dot: 'redPlayerAwardNode',
  time: 'newPlayerAwardBG',
  opens(tile) {
    enter({ ...way, isClear: tile.isCollection });
    tile.showDot(false);
  },
  start(tile) {
    lobbyAwardController.onReqXinRenBuzhuInfo();
    onNewDay(tile, () => {
      lobbyAwardController.onReqXinRenBuzhuInfo();
      askForAward(tile);
    });
    onArrival(tile, () => askForAward(tile));
  },
  hears: tile => ({
    getFirstAwardInfo(reply: Reply<NewPlayerAward>): void {
      showAward(tile, reply);
      if (reply.code === 0 && !reply.data?.noPopup) greet(tile);
    },
    setFirstAwardTime: ({ countdown }: { countdown: number }): void => showTime(tile, countdown),
  }),
} satisfies Entry;

function askForAward(tile: EntryTile): void {
  newPlayerAwardController.getFirstAwardInfo(reply => showAward(tile, reply));
}

function showAward(tile: EntryTile, reply: Reply<NewPlayerAward>): void {
  if (reply.code !== 0) return tile.show(false);
  tile.show();
  showTime(tile, reply.data?.countdown);
  if (reply.data) tile.showDot(awardWaits(reply.data));
  HallData.setData('XinRenFuli', reply);
}

function greet(tile: EntryTile): void {
  const back = noteReturn();
  // The collection edition doesn't ask again after the day's later games.
  if (back !== 'again' || !tile.isCollection)
    lobbyPopUpController.addPopLayer('NewPlayerAward', isFirstOnDevice() || back === 'first');
}

const OVER = '已结束';
const showTime = (tile: EntryTile, seconds = 0): void =>
  tile.countDown(seconds, left => tile.showTime(left > 0 ? hoursAtLeast(left) : OVER), true);
