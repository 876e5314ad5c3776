import { TK_ID } from '#framework/analytics/ids';
import { audiomanager } from '#framework/sound/audiomanager';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';

/** By the number under which the choice is stored. */
export const dialects: readonly { name: string; event?: number }[] = [
  { name: '普通话' },
  { name: '杭州话' },
  { name: '温州话', event: TK_ID.ZW_TK_EVENT_BTN_TOUCH_WZH },
  { name: '金华话', event: TK_ID.ZW_TK_EVENT_BTN_TOUCH_JHH },
  { name: '衢州话', event: TK_ID.ZW_TK_EVENT_BTN_TOUCH_QZH },
  { name: '丽水话', event: TK_ID.ZW_TK_EVENT_BTN_TOUCH_LSH },
];

const HAS_OPENED = 'ZW_INIT_AUDIOMANAGER';

/** The choice belongs to the device, but each player begins with Mandarin. */
export function beginWithMandarin(): void {
  if (readLocalDataByNumid(UserData.numid, HAS_OPENED)) return;
  audiomanager.setDubs(0);
  saveLocalDataByNumid(UserData.numid, HAS_OPENED, true);
}

const TRIALS = [
  'PLAY_1_ZHANG',
  'PLAY_2_ZHANG',
  'PLAY_3_ZHANG',
  'PLAY_4_ZHANG',
  'PLAY_12_ZHANG',
  'PLAY_SHUNZI',
  'PLAY_LIANDUI',
];
/** From the three to the ace. */
const RANKS = { lowest: 3, count: 12 };

/** The clip of some call at the card table, as a taste of a dialect. */
export function trialClip(dialect: number, random = Math.random): string {
  const below = (count: number) => Math.floor(random() * count);
  return audiomanager
    .getAudioSound(TRIALS[below(TRIALS.length)])
    .replace('%s', audiomanager.getDubName(dialect) ?? '')
    .replace('%s', audiomanager.getSexName())
    .replace('%d', String(RANKS.lowest + below(RANKS.count)));
}
