import { expect, it } from 'vitest';
import { DAY } from '#framework/format/times';
import { discountOf, timeLeftText } from './mystery/texts';
import { getGiftPackPrice } from './roomGift/chooseGift';
import { gradedGifts } from './roomGift/enterRoomGiftPackConfig';

const quiet = (days: number) => ({ age: days * DAY, n7Totalfee: 0, n7TotalCnt: 0, n7EachFee: 0 });
const paying = (n7Totalfee: number, n7EachFee: number) => ({ age: 0, n7Totalfee, n7EachFee, n7TotalCnt: 1 });

it.each([
  ['an old player who has not paid', 2, false, quiet(10), 1718],
  ['a young one', 2, false, quiet(3), 1715],
  ['one of unknown age', 4, false, quiet(-1), 1713],
  ['a high average', 3, false, paying(20, 20), 1722],
  ['a total on a bound', 1, false, paying(10, 5), 1715],
  ['a great spender', 5, false, paying(5000, 648), 2392],
  ['a second gift of the day', 3, true, quiet(10), 1478],
  ['a second one for a room of no level', 9, true, quiet(10), 1477],
])('the gift for %s', (_, level, hasBought, player, id) => {
  expect(getGiftPackPrice(level, hasBought, player).id).toBe(id);
});

it('numbers the graded gifts as the analytics do', () => {
  expect([0, 3, 4, 18, 19].map(place => gradedGifts[place]?.id)).toEqual([2392, 2389, 1727, 1713, undefined]);
});

it('words the mystery gift', () => {
  expect([2, 1.25, 3, 0].map(discountOf)).toEqual([5, 8, 33, 0]);
  expect([90_060, 59, 0].map(timeLeftText)).toEqual(['剩1天1小时1分', '剩0天0小时0分', '活动已结束']);
});
