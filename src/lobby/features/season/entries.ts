import { TK_ID } from '#framework/analytics/ids';
import { isTPMJ, isXiaoMi } from '#framework/util/builds';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { showWaiting } from '#lobby/base/boxes/waits';
import { type Entry, picture } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { enter, LOADING, open, type Way } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { keepFresh, onArrival } from '#lobby/base/purchase/index';
import { onNewDay } from '#session/newDay';
import { UserData } from '#session/userData';
import { passRuns } from './pass/records';
import { rivEvivEdavController } from './pass/rivEvivEdavController';
import { rivEvivEdavData } from './pass/rivEvivEdavData';
import { treasureController } from './treasure/treasureController';
import { treasureData } from './treasure/treasureData';

/** When the player last came to the battle pass from the lobby, in ms. */
const PASS_OPENED = 'KouShenAwardFirstBack2';

const pass = {
  screen: 'rivEvivEdavLayer',
  event: [TK_ID.ZW_TK_EVENT_BTN_RIVEVIVEDAV_SCENE_BTN, '大厅ICON点击'],
  isSilent: true,
  wait: LOADING,
} satisfies Way;

export const battlePassEntry = {
  name: 'kouShenActNode',
  text: '战令',
  icon: picture('token'),
  dot: 'kouShenActRedNode',
  badge: 'kouShenActNewNode',
  opens(): void {
    saveLocalDataByNumid(UserData.numid, PASS_OPENED, Date.now());
    enter(pass);
  },
  start(tile) {
    rivEvivEdavController.follow(tile, {
      showRivEvivEdavRed() {
        tile.show(!(isXiaoMi() && isTPMJ()) && passRuns(rivEvivEdavData.getActiveReddot()));
        showPassNews(tile);
      },
    });
    keepFresh(tile, () => rivEvivEdavController.getReddot());
  },
  hears: tile => ({
    showRivEvivEdavRed: (): void => showPassNews(tile),
    onShowRivEvivEdav(): void {
      showWaiting(pass.wait);
      open(pass);
    },
  }),
} satisfies Entry;

/** "New" until he has been there once, then the red dot. */
function showPassNews(tile: EntryTile): void {
  const isNew = readLocalDataByNumid(UserData.numid, PASS_OPENED, 0) === 0;
  tile.showBadge(isNew);
  tile.showDot(!isNew && rivEvivEdavData.getActiveReddot()?.reddot === 1);
}

export const treasureEntry = {
  name: 'treasureBtn',
  text: '寻宝',
  icon: picture('chest'),
  dot: 'treasureRed',
  opens: {
    screen: 'TreasureView',
    event: [TK_ID.ZW_TK_EVENT_TREASURE_BTN_LOBBY_ICON, '大厅ICON点击'],
  },
  start(tile) {
    treasureController.follow(tile, {
      updateTreasureBaseInfo: () => showTreasure(tile),
      updateTreasureRed() {
        tile.show(treasureData.openAct);
        showTreasureDot(tile);
      },
    });
    treasureController.reqBaseInfo();
    onNewDay(tile, () => treasureController.sendReqRed());
    onArrival(tile, () => treasureController.sendReqRed());
  },
  hears: tile => ({
    onBtnTreasure: (): void => tile.tap(),
    updateTreasureBaseInfo: (): void => showTreasure(tile),
  }),
} satisfies Entry;

function showTreasure(tile: EntryTile): void {
  tile.show(treasureData.openAct);
  showTreasureDot(tile);
  if (treasureData.openAct) lobbyPopUpController.addPopLayer('TreasureFaceView');
}

const showTreasureDot = (tile: EntryTile): void => tile.showDot((treasureData.baseInfo?.red_dot ?? 0) > 0);
