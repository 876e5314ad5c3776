import { component } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { hasNewTab } from '#games/common/model/talk/talkMarks';
import { type TalkGame, TalkPanel } from '#games/common/views/chat/TalkPanel';
import { tell } from '../../model/bus';
import { gameController2 } from '../../model/controllers/gameController2';
import { report } from '../../model/report';
import { TableData2 } from '../../model/table/TableData2';
import { TalkConfig } from '../../model/talk/TalkConfig';

const EVENTS = {
  phrases: {
    chosen: [TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_TEXT, 'Tupal点击聊天-俏皮话页签'],
    mascot: [TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_XN_KJ, 'Tupal 小岚 快捷'],
    accepted: [TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_XN_KJ_OK, 'Tupal 小岚 快捷 购买'],
    declined: [TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_XN_KJ_CEL, 'Tupal 小岚 快捷 取消'],
  },
  emotions: {
    chosen: [TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_EMOTION, 'Tupal点击聊天-表情页签'],
    mascot: [TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_XN_BQ, 'Tupal 小岚 表情'],
    accepted: [TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_XN_BQ_OK, 'Tupal 小岚 表情 购买'],
    declined: [TK_ID.ZW_TK_EVENT_GAME_BTN_GQ_XN_BQ_CEL, 'Tupal 小岚 表情 取消'],
  },
} as const;

@activeUIEmit
@component('TalkLayer_42092')
export class TalkLayer extends TalkPanel {
  protected readonly game: TalkGame = {
    gameId: TableData2.getGameId,
    phrases: () => TalkConfig.ZW_TALK_TEXT,
    mascotPhrases: TalkConfig.ZW_TALK_TEXT_XIAOLAN,
    emotions: TalkConfig.ZW_TALK_EMOTION,
    send: (tab, id) => (tab === 'phrases' ? gameController2.sendText(id) : gameController2.sendEmoji(id)),
    report: (tab, moment) => report(EVENTS[tab][moment]),
    checkTalkRed() {
      tell('btnLayer', 'checkTalkRed');
      return hasNewTab(this.gameId());
    },
  };
}
