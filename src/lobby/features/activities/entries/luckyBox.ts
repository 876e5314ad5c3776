import { Format } from '#framework/format/format';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { type Entry, picture } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { enter } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { eachDay } from '#session/newDay';
import { UserData } from '#session/userData';
import { luckyBoxController } from '../luckyBox/luckyBoxController';

/** When it last had its red dot, in ms. */
const LAST_DOT = 'luckyBoxRed';

export const luckyBoxEntry = {
  name: 'luckyBoxBtn',
  text: '宝盒',
  icon: picture('luckyBox'),
  dot: 'luckyBoxRed',
  calls: true,
  opens(tile) {
    tile.showDot(false);
    enter({ screen: 'luckyBoxLayer' });
  },
  start(tile) {
    luckyBoxController.follow(tile, { isShowBtn: code => (code === 0 ? offer(tile) : end(tile)) });
    eachDay(tile, () => luckyBoxController.getActivePageShow());
  },
  hears: tile => ({ hideLuckyBoxBtn: (): void => end(tile) }),
} satisfies Entry;

/** The dot is there once a day. */
function offer(tile: EntryTile): void {
  tile.show();
  // Only a tap takes it away again.
  if (!Format.isSameDay(readLocalDataByNumid(UserData.numid, LAST_DOT, 0), Date.now())) {
    tile.showDot(true);
    saveLocalDataByNumid(UserData.numid, LAST_DOT, Date.now());
  }
  tile.offerOnce(() => lobbyPopUpController.addPopLayer('luckyBoxLayer'));
}

function end(tile: EntryTile): void {
  tile.show(false);
  lobbyPopUpController.withdraw('luckyBoxLayer');
}
