import { fullClock, threeUnitsText } from '#framework/format/times';

/** In 折: twice the worth is 5, three times is 33. */
export function discountOf(rate: number): number {
  let figure = rate > 0 ? Math.floor(100 / rate) : 0;
  while (figure && figure % 10 === 0) figure /= 10;
  return figure;
}

export const timeLeftText = (seconds: number): string =>
  seconds > 0 ? `剩${threeUnitsText(seconds)}` : '活动已结束';

export const clockText = (lead: string, seconds: number): string =>
  `${lead}：${fullClock(Math.max(0, seconds))}`;
