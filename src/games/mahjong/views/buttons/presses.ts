import { TK_ID } from '#framework/analytics/ids';
import { report } from '../../model/report';

const PRESSES = {
  exit: [TK_ID.ZW_TK_EVENT_BTN_GAME_EXIT, '点击退出按钮'],
  settings: [TK_ID.ZW_TK_EVENT_BTN_GAME_SETTING, '点击设置按钮'],
  rules: [TK_ID.ZW_TK_EVENT_BTN_GAME_RULE, '点击规则按钮'],
  trust: [TK_ID.ZW_TK_EVENT_BTN_GAME_TRUST, '点击托管按钮'],
  talk: [TK_ID.ZW_TK_EVENT_BTN_GAME_TALK, '点击说话按钮'],
  flow: [TK_ID.ZW_TK_EVENT_BTN_GAME_FLOW, '点击对局流水按钮'],
  menu: [TK_ID.ZW_TK_EVENT_BTN_GAME_MENU, '点击菜单按钮'],
  cancelTrust: [TK_ID.ZW_TK_EVENT_BTN_GAME_TRUSTCANCEL, '点击取消托管按钮'],
  start: [TK_ID.ZW_TK_EVENT_BTN_GAME_STARTGAME, '点击开始游戏按钮'],
  changeTable: [TK_ID.ZW_TK_EVENT_BTN_GAME_CHANGETABLE, '点击换桌按钮'],
  roomRules: [TK_ID.ZW_TK_EVENT_BTN_GAME_RECORD, '点击历史记录按钮'],
  ting: [TK_ID.ZW_TK_EVENT_BTN_GAME_TING, '点击听牌按钮'],
  share: [TK_ID.ZW_TK_EVENT_GAME_INVITE_FRIEND, '建房好友邀请次数'],
} as const;

export function reportPress(press: keyof typeof PRESSES): void {
  report(PRESSES[press]);
}
