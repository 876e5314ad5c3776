import { TK_ID } from '#framework/analytics/ids';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { BLUE, GREEN, showSpecialBox, YELLOW } from '#lobby/base/boxes/showSpecialBox';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { AuditionRankConfig, auditionRankData, openAuditionHelp } from '#lobby/features/contests/index';
import { UserData } from '#session/userData';

const { DEFAULT_RANK_SCORE, INTERVAL_RANK } = AuditionRankConfig;

/** The sign-up was offered once. */
const OFFERED = 'AUDITIONRANK_ENTERROOM_FIRST';
/** The player wants no more offers to put his score back. */
const DECLINED = 'AUDITIONRANK_ENTERROOM_TIP_FLAG';
/** When the last one was made. */
const RESET_OFFER = 'AUDITIONRANK_ENTERROOM';

const stored = <T>(key: string, byDefault: T): T => readLocalDataByNumid(UserData.numid, key, byDefault);
const store = (key: string, value: unknown): void => saveLocalDataByNumid(UserData.numid, key, value);

/** Tells the player once of the auditions. Answers whether it did; `goOn` is one of his answers. */
export function offerSignUp(goOn: () => void): boolean {
  if (stored(OFFERED, false) || auditionRankData.isSignedUp) return false;
  store(OFFERED, true);
  reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_ROOM_SCENCE, '点击双明房进房时弹出报名界面');
  showSpecialBox('您还未报名参与海选赛，报名后赢取比赛积分可获取巨额大奖。', {
    leftType: BLUE,
    leftTxt: '继续游戏',
    rightType: YELLOW,
    rightTxt: '去报名',
    leftCall() {
      goOn();
      reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_ROOM_GOGAME, '继续游戏按钮点击');
    },
    rightCall() {
      openAuditionHelp();
      reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_ROOM_APPLY, '我要报名按钮点击');
    },
  });
  return true;
}

/** Offers a player who has lost his whole score to put it back. Answers whether it did. */
export function offerReset(goOn: () => void, reset: () => void): boolean {
  const { lefttimes, score } = auditionRankData.scoreInfo;
  const { lastTime } = stored<{ lastTime?: number }>(RESET_OFFER, {});
  const isRecent = lastTime !== undefined && Date.now() - lastTime <= INTERVAL_RANK;
  if (stored(DECLINED, false) || isRecent || score > 0 || lefttimes <= 0) return false;
  store(RESET_OFFER, { lastTime: Date.now() });
  showSpecialBox(`您可以重置比赛积分，重置后将回到${DEFAULT_RANK_SCORE}积分！`, {
    leftType: GREEN,
    leftTxt: '继续游戏',
    leftCall: goOn,
    rightType: YELLOW,
    rightTxt: '马上重置',
    rightCall: reset,
    checkBox: DECLINED,
    checkBoxTxt: '我不需要重置比赛积分，不再提示',
  });
  return true;
}
