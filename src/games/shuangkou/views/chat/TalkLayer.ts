import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { hasNewTab } from '#games/common/model/talk/talkMarks';
import { type TalkGame, TalkPanel } from '#games/common/views/chat/TalkPanel';
import { tell } from '../../model/bus';
import { tableGameId } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { gameController } from '../../model/controllers/gameController';
import { TableData } from '../../model/table/TableData';
import { talkConfig } from '../../model/talk/talkConfig';

const EVENTS = {
  phrases: {
    chosen: 'sendTalkTextEvent',
    mascot: 'sendKJXNZSBtnEvent',
    accepted: 'sendKJXNZSBtnEventOK',
    declined: 'sendKJXNZSBtnEventCEL',
  },
  emotions: {
    chosen: 'sendTalkEmotionEvent',
    mascot: 'sendBQXNZSBtnEvent',
    accepted: 'sendBQXNZSBtnEventOK',
    declined: 'sendBQXNZSBtnEventCEL',
  },
} as const;

@activeUIEmit
@component('TalkLayer_42038')
export class TalkLayer extends TalkPanel {
  protected readonly game: TalkGame = {
    gameId: tableGameId,
    phrases: () => (TableData.isClassic() ? talkConfig.ZW_TALK_TEXT_MW : talkConfig.ZW_TALK_TEXT),
    mascotPhrases: talkConfig.ZW_TALK_TEXT_XIAOLAN,
    emotions: talkConfig.ZW_TALK_EMOTION,
    send: (_tab, id) => gameController.sendQiaoPiHua(talkConfig.Mobile2PCIndex(id)),
    report: (tab, moment) => gameAnalyticsController[EVENTS[tab][moment]](),
    checkTalkRed() {
      tell('buttonLayer', 'checkTalkRed');
      return hasNewTab(this.gameId());
    },
  };
}
