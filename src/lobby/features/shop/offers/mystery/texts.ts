import { Format } from '#framework/format/format';

/** In 折: twice the worth is 5, three times is 33. */
export function discountOf(rate: number): number {
  let figure = rate > 0 ? Math.floor(100 / rate) : 0;
  while (figure && figure % 10 === 0) figure /= 10;
  return figure;
}

export function timeLeftText(seconds: number): string {
  if (seconds <= 0) return '活动已结束';
  const minutes = Math.floor(seconds / 60);
  return `剩${Math.floor(minutes / 1440)}天${Math.floor(minutes / 60) % 24}小时${minutes % 60}分`;
}

export const clockText = (lead: string, seconds: number): string =>
  Format.time(Math.max(0, seconds) * 1000, `${lead}：h:m:s`, 2);
