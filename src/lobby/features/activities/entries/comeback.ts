import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import { HallData } from '#lobby/base/data/hallData';
import type { Entry } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readFlagged } from '#lobby/base/requests/payload';
import { ImManager } from '#session/im/imModuleIndex';
import { getTimeStr } from './timeTexts';

const SCRIPT = 7833;
const TASKS = 3;
/** What the script has for the player. */
const Stage = { greeting: 1, tasks: 2 } as const;
/** Its number among the activities whose dots the IM service pushes. */
const ACTIVITY = 1;

const readTasks = read.record({
  flag: read.code,
  leftTime: read.number,
  info: read.record({ redcnt: read.number }),
});
const readPush = read.record({ activeid: read.number, redcnt: read.number });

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
        const { flag, info, leftTime } = readTasks(reply);
        tile.show();
        tile.showTime(getTimeStr(leftTime));
        showAwards(tile, info.redcnt, flag === 1);
      },
    });
    ImManager.getInstance('im').follow(tile, {
      IM_Task_Red_Poing(push) {
        const { activeid, redcnt } = readPush(push);
        if (activeid === ACTIVITY) showAwards(tile, redcnt);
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
  lobbyAwardController.onReqLobbyAward({ cmdid: TASKS }, SCRIPT);
}

function showAwards(tile: EntryTile, count: number, mayShow = true): void {
  HallData.setNatureBackRed(count);
  tile.showDot(mayShow && count > 0);
}
