import { TK_ID } from '#framework/analytics/ids';
import { Format } from '#framework/format/format';
import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';
import { HallData } from '../data/hallData';
import { awardWaits, readNewPlayerAward, readNewPlayerHelp } from '../requests/subsidies';
import { reportEvent } from '../tools/reportEvent';
import { askPlayer } from './openBoxes';

interface Farewell {
  text: string;
  /** What the statistics call the box, and the event under which they count it. */
  label: string;
  event: 'ZW_TK_EVENT_EXIT_BZJ' | 'ZW_TK_EVENT_EXIT_XRFL' | 'ZW_TK_EVENT_EXIT_NORMAL';
}

const subsidy: Farewell = {
  text: '亲爱的牌友，您今日还有补助金未使用哦，是否确认退出？',
  label: '退出挽留弹窗-补助金界面',
  event: 'ZW_TK_EVENT_EXIT_BZJ',
};
const welfare: Farewell = {
  text: '亲爱的牌友，您还有新人福利的奖励待领取哦，是否确认退出？',
  label: '退出挽留弹窗-新人福利界面',
  event: 'ZW_TK_EVENT_EXIT_XRFL',
};
const plain: Farewell = {
  text: '客官真的要走吗？',
  label: '退出挽留弹窗-常规退弹界面',
  event: 'ZW_TK_EVENT_EXIT_NORMAL',
};

const LAST_REMINDER = 'EXIT_GAME_TIME';
const LEAVE = '确认退出';
const STAY = '我再想想';

/** Whoever wants to leave is asked once more, and once a day reminded of what he would leave behind. */
export const exitController = {
  popTips(leave: () => void): void {
    const reminder = wasRemindedToday() ? null : lossOnLeaving();
    const { text, label, event } = reminder ?? plain;
    const answer = (choice: string) => reportEvent(TK_ID[`${event}_CLICK`], `${label}-${choice}`);
    const leaveNow = () => {
      answer(LEAVE);
      leave();
    };
    askPlayer(text, leaveNow, () => answer(STAY), { btnOkText: LEAVE, btnCloseText: STAY });
    if (reminder) saveLocalDataByNumid(UserData.numid, LAST_REMINDER, Date.now());
    reportEvent(TK_ID[event], `${label}曝光`);
  },
};

const wasRemindedToday = (): boolean =>
  Format.isSameDay(readLocalDataByNumid(UserData.numid, LAST_REMINDER, 0), Date.now());

function lossOnLeaving(): Farewell | null {
  if (hasSubsidy()) return subsidy;
  return hasWelfare() ? welfare : null;
}

/** The tables help out new players who have lost everything, and those who have paid somewhat more. */
function hasSubsidy(): boolean {
  const help = readNewPlayerHelp(HallData.getData('respXinRenBuZhuInfo'));
  if (help.nCountDown <= 0) return false;
  const isPaidLeft = help.nIsPayed > 0 && help.nMaxGotPayed > help.nCntGotPayed;
  return isPaidLeft || help.nMaxGotFree > help.nCntGotFree;
}

const readWelfare = read.record({ countdown: read.number, data: readNewPlayerAward });

function hasWelfare(): boolean {
  const { countdown, data } = readWelfare(HallData.getData('XinRenFuli'));
  return (data.countdown || countdown) > 0 && awardWaits(data);
}
