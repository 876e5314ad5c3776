import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { type TableClick, trackTableClick } from '#games/common/model/tableClicks';
import { UserData } from '#session/userData';
import { ENUM_GAME_MODE } from '../rules/cardRules';
import { MODE_WORDS } from '../table/ruleWords';
import { TableData } from '../table/TableData';

/** Each rule mode has a family of ids. */
const FAMILIES: Readonly<Record<number, 'VQ' | 'SV' | 'MW' | undefined>> = {
  [ENUM_GAME_MODE.ZW_GAME_STEP_VQSK]: 'VQ',
  [ENUM_GAME_MODE.ZW_GAME_STEP_SVSK]: 'SV',
  [ENUM_GAME_MODE.ZW_GAME_STEP_MWSK]: 'MW',
};

type Ending<Id> = Id extends `ZW_TK_EVENT_GAME_BTN_SV_${infer Name}` ? Name : never;
type Event = Ending<keyof typeof TK_ID>;

function send(id: number, label: string, more: object = {}): void {
  analyticsController.evt(UserData.userId ?? '', id, { label, numid: UserData.numid, ...more }, true);
}

function sendInMode(event: Event, text: string, more?: object): void {
  const mode = TableData.getGameMode();
  const family = FAMILIES[mode];
  if (family) send(TK_ID[`ZW_TK_EVENT_GAME_BTN_${family}_${event}`], MODE_WORDS[mode] + text, more);
}

const inMode = (event: Event, text: string) => (): void => sendInMode(event, text);

/** Tells the analytics services what the player taps at the table. */
export const gameAnalyticsController = {
  trackClick: (click: TableClick): void => trackTableClick(click, TableData.getGameId()),

  sendChargeEvent: inMode('CHANGE', '点击金币商城按钮'),
  sendTalkEvent: inMode('TALK', '点击聊天ICON'),
  sendTalkTextEvent: inMode('TEXT', '点击聊天-俏皮话页签'),
  sendTalkEmotionEvent: inMode('EMOTION', '点击聊天-表情页签'),
  sendChangeTableEvent: inMode('CHANGETABLE', '点击换桌ICON'),
  sendSettingEvent: inMode('SETTING', '点击设置ICON'),
  sendContinueEvent: inMode('CONTINUE', '点击继续游戏ICON'),
  sendAutoStartNextEvent: inMode('AUTO_START_NEXT', '点击勾选自动开始下一局'),
  sendAutoStartEvent: inMode('AUTO_START', '点击自动开始按钮'),
  sendResultContinueEvent: inMode('RESULT_CONTINUE', '结算继续游戏按钮点击'),
  sendResultAutoStartNextEvent: inMode('RESULT_AUTO_START_NEXT', '结算自动开始下一局ICON勾选'),
  sendResultBackEvent: inMode('RESULT_BACK', '结算返回按钮点击'),
  sendResultBtnEvent: inMode('RESULT', '结算按钮点击'),
  sendDoubleBtnEvent: inMode('PROPDOUBLE', '翻倍按钮点击'),
  sendBackGameBtnEvent: inMode('BACKGAME', '返回游戏'),
  sendKJXNZSBtnEvent: inMode('XN_KJ', '快捷小岚专属'),
  sendKJXNZSBtnEventOK: inMode('XN_KJ_OK', '快捷小岚专属 确认兑换'),
  sendKJXNZSBtnEventCEL: inMode('XN_KJ_CEL', '快捷小岚专属 取消兑换'),
  sendBQXNZSBtnEvent: inMode('XN_BQ', '表情小岚专属'),
  sendBQXNZSBtnEventOK: inMode('XN_BQ_OK', '表情小岚专属 确认兑换'),
  sendBQXNZSBtnEventCEL: inMode('XN_BQ_CEL', '表情小岚专属 取消兑换'),
  sendPlayAwardBtnEvent: ({ oldsr, newsr, cnt }: Record<'oldsr' | 'newsr' | 'cnt', number | string>): void =>
    sendInMode('PLAYAWARD', '畅玩礼包补足', { oldsr, newsr, cnt }),

  // The same in every mode.
  sendUpGameBtnEvent: (): void => send(TK_ID.ZW_TK_EVENT_GAME_BTN_VQ_UP_CLICK, '升场按钮点击'),
  sendStayGameBtnEvent: (): void => send(TK_ID.ZW_TK_EVENT_GAME_BTN_VQ_STAY_CLICK, '留在本场按钮点击'),
  sendMatchSignUpEvent: (): void =>
    send(TK_ID.ZW_TK_EVENT_DAJIANGSAI_GAME_BTN_RESIGNUP, '大奖赛游戏中点击报名'),
  sendMatchReSignUpEvent: (): void =>
    send(TK_ID.ZW_TK_EVENT_DAJIANGSAI_GAME_BTN_SIGNUP, '大奖赛游戏中点击再次报名'),
  /** A timing trace of what follows a hand. */
  sendPlayAwardBtnEventLog: (text: string): void =>
    send(TK_ID.ZW_TK_EVENT_GAME_BTN_VQ_PLAYER_LOG, `畅玩测试${text}`),
};
