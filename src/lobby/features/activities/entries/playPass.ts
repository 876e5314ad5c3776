import { TK_ID } from '#framework/analytics/ids';
import { GameConfig } from '#framework/config/gameConfig';
import { hoursAndMinutes, twoShortUnits } from '#framework/format/times';
import { HallData } from '#lobby/base/data/hallData';
import { type Entry, picture } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { enter, LOADING, type Way } from '#lobby/base/entries/way';
import { askForInfiniteGold } from '#lobby/base/requests/infiniteGold';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';

/** The play pass, which refills the player's gold at the tables. */
export const playPassEntry = {
  name: 'playAwardLayout',
  text: '畅玩',
  icon: picture('refill'),
  time: 'playAwardBG',
  opens: {
    screen: 'playAwardLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_PLAYAWARD_ICON, '大厅ICON点击'],
    isSilent: true,
    wait: LOADING,
  },
  start: askForPass,
  hears: tile => ({ onReqPlayAwardGiftPower: (): void => askForPass(tile) }),
} satisfies Entry;

function askForPass(tile: EntryTile): void {
  lobbyAwardController.onReqPlayAwardGiftPower(GameConfig.lobbyid, ({ flag, info }) => {
    if (!tile.isValid) return;
    tile.show(flag === 0);
    tile.stopCountdown();
    if (flag !== 0) return;
    HallData.setPlayAwardData({ cnt: info.cnt, sr: info.sr });
    const tell = (left: number) => (left < 0 ? tile.show(false) : tile.showTime(twoShortUnits(left)));
    if (info.countdown > 0) tile.countDown(info.countdown - 1, tell, true);
    // Without a pass there is no time to tell.
    else tile.showTime();
  });
}

const infiniteGold = {
  screen: 'infiniteGoldGuide',
  event: [TK_ID.ZW_TK_EVENT_DVDDZ_INFINITE_COIN_BTN_ICON, '大厅ICON点击'],
} satisfies Way;

/** It stays when its time is over. */
export const infiniteGoldEntry = {
  name: 'infiniteCoinsBtn',
  text: '无限',
  icon: 'coin',
  time: 'infiniteCoinsRow',
  opens: (): void => void enter(infiniteGold).callFun('showByType', 2),
  hears: tile => ({ respUIInfo: (): void => askForInfiniteGold(seconds => showInfiniteGold(tile, seconds)) }),
} satisfies Entry;

function showInfiniteGold(tile: EntryTile, seconds?: number): void {
  tile.show(seconds !== undefined);
  tile.showTime();
  tile.countDown(seconds ?? 0, left => tile.showTime(left > 0 ? hoursAndMinutes(left) : ''));
}
