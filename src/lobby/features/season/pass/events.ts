import { TK_ID } from '#framework/analytics/ids';
import { reportEvent } from '#lobby/base/tools/reportEvent';

const LABELS = {
  AD_SHOW: '拍脸图曝光',
  // The statistics know these two under each other's names.
  AD_INFO: '拍脸图（关闭）点击',
  AD_CLOSE: '拍脸图（了解详情）点击',
  VIEW_SHOW: '登录diz主界面人数',
  AWARD: '奖励页签点击',
  TASK: '获取经验按钮点击',
  LV: '购买等级按钮点击',
  GETAWARD: '一键领取点击',
  BUY: '解锁diz点击',
  SHOW: '奖励一览点击',
  SHOW_CLOSE: '点击关闭奖励一览弹窗ICON',
  RULE: '玩法规则ICON点击',
  CLOSE: '点击diz主界面返回',
  BUY68: '点击68元购买按钮',
  BUY128: '点击128元购买按钮',
  BUYCLOSE: '点击解锁diz返回按钮',
  BUYLV: '点击购买等级按钮',
  LVCLOSE: '点击关闭购买经验弹窗ICON',
  AWARDBOXBTN: '恭喜获得（奖励领取）立即解锁按钮点击',
  AWARDBOXBTN_JY: '恭喜获得（每日签到经验领取）立即解锁按钮点击',
  TASK_SIGN: '点击每日签到',
  TASK_1: '任务1点击前往按钮',
  TASK_2: '任务2点击前往按钮',
  TASK_3: '任务3点击前往按钮',
  TASK_4: '任务4点击前往按钮',
  TASK_5: '任务5点击前往按钮',
  TASK_6: '任务6点击前往按钮',
  TASK_7: '任务7点击前往按钮',
  TASK_8: '任务8点击前往按钮',
  TASK_9: '任务9点击前往按钮',
  TASK_10: '任务10点击前往按钮',
  TASK_CHALLENGE_2: '挑战任务2点击前往按钮',
  TASK_CHALLENGE_3: '挑战任务3点击前往按钮',
  TASK_CHALLENGE_4: '挑战任务4点击前往按钮',
} as const;

export type PassEvent = keyof typeof LABELS;

export const report = (event: PassEvent): void =>
  reportEvent(TK_ID[`ZW_TK_EVENT_BTN_RIVEVIVEDAV_${event}`], LABELS[event]);
