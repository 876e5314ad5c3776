import { localStore } from '#engine';
import { DAY, threeUnitsText } from '#framework/format/times';
import { UserData } from '#session/userData';
import { cardConfigs, type TableKey } from '../monthConfig';

export const cardTimeText = (seconds: number): string =>
  seconds < 60 ? '小于一分钟' : threeUnitsText(seconds);

/** By `TableKey`: where the time of the last warning is kept, and in how many last days one is given. */
const WARNINGS = [
  { key: 'weekCardNearTimeDayTip', days: 2 },
  { key: 'dayCardNearTimeDayTip', days: 5 },
];

/** The warning that a card ends soon. Whoever gets it must show it: it comes once in those last days. */
export function takeWarning(card: TableKey, left: number): { text: string; titleText: string } | undefined {
  const { key, days } = WARNINGS[card];
  const now = Date.now() / 1000;
  const warned = Number(localStore.getItem(key + UserData.numid)) || 0;
  if (left >= days * DAY || now - warned <= days * DAY) return undefined;
  localStore.setItem(key + UserData.numid, String(now));
  const name = `${cardConfigs[card].unit}卡`;
  return {
    text: `亲爱的牌友，本期${name}将于${cardTimeText(left)}后过期，过期后奖励无法再次领取。`,
    titleText: `${name}过期提示`,
  };
}
