import { TK_ID } from '#framework/analytics/ids';
import { UIEmit } from '#framework/uibus/uiEmit';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import type { Entry } from '#lobby/base/entries/entry';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { askForGuide, readGuide, type TaskState } from './guides/guideInfo';

const hasAward = ({ awardlvl, cnt, lvl, max }: TaskState): boolean => cnt >= max && lvl > awardlvl;

/** The guide to a game. */
export const guideEntry = {
  name: 'guideGame42205',
  text: '新玩法',
  icon: 'star',
  dot: 'guideGame42205Red',
  opens: {
    screen: 'guideGame42205',
    event: [TK_ID.ZW_TK_EVENT_BTN_GUIDE_NXWTB, '大厅ICON点击'],
    isSilent: true,
    moves: true,
  },
  start(tile) {
    lobbyGameListController.follow(tile, {
      respGameList: () => HallData.getHasLoaclGame(GameIDList.NXWTB) && askForGuide(),
    });
    lobbyAwardController.follow(tile, {
      respSkGuideGame42205_getInfo(reply) {
        const { alive, ...tasks } = readGuide(reply);
        tile.show(alive === 1);
        tile.showDot(Object.values(tasks).some(hasAward));
      },
    });
  },
} satisfies Entry;

export const fishingEntry = {
  name: 'fishGame',
  text: '捕鱼',
  icon: 'hall:res/texture/parts/wave',
  opens(): void {
    const place = HallData.placeOfGame(GameIDList.PZBY);
    if (place >= 0) UIEmit.emit('hallGameInfoLayer', 'onEnterGameBtn', null, place + 1);
  },
} satisfies Entry;
