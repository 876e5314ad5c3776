import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import { hoursAtLeast } from '#framework/format/times';
import { HallData } from '#lobby/base/data/hallData';
import type { Entry } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { keepFresh } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readFlagged } from '#lobby/base/requests/payload';
import { ImManager } from '#session/im/imModuleIndex';
import { askComeback, readTaskInfo } from '../comeback/replies';
import { COMEBACK_ACTIVITY, Command, Stage, VALID } from '../comeback/wire';

export const readPush = read.record({ activeid: read.number, redcnt: read.number });

/** For players who have been away for long. */
export const comebackEntry = {
  name: 'natureBackBtn',
  text: '回归',
  icon: 'hall:res/texture/parts/tea',
  dot: 'natureBackRed',
  time: 'natureBackBG',
  opens: {
    screen: 'natureBackTask',
    event: [TK_ID.ZW_TK_EVENT_BTN_NATUREBACK, '大厅ICON点击'],
  },
  start(tile) {
    lobbyAwardController.follow(tile, {
      respSkNatureBack_getInfo: reply => begin(tile, readFlagged(reply).flag),
      respSkNatureBack_getTaskInfo(reply) {
        const { flag, info, leftTime } = readTaskInfo(reply);
        const tell = (left: number) => (left < 0 ? tile.show(false) : tile.showTime(hoursAtLeast(left)));
        tile.show();
        tile.countDown(leftTime, tell, true);
        showAwards(tile, info.redcnt, flag === VALID);
      },
    });
    ImManager.getInstance('im').follow(tile, {
      IM_Task_Red_Poing(push) {
        const { activeid, redcnt } = readPush(push);
        if (activeid === COMEBACK_ACTIVITY) showAwards(tile, redcnt);
      },
    });
  },
} satisfies Entry;

function begin(tile: EntryTile, stage: number): void {
  // The collection edition greets only if the server's lists say so.
  if (stage === Stage.greeting) lobbyPopUpController.addPopLayer('natureBackGift', !tile.isCollection);
  if (stage !== Stage.tasks) return;
  HallData.setActiveNatureBack(true);
  tile.show();
  tile.showDot(false);
  // The push is lost when the IM link is, as while he pays in another app.
  keepFresh(tile, () => askComeback(Command.tasks));
}

function showAwards(tile: EntryTile, count: number, mayShow = true): void {
  HallData.setNatureBackRed(count);
  tile.showDot(mayShow && count > 0);
}
