import { expect, it } from 'vitest';
import { coupons, gold, sentBoard } from './audition.fixture';
import { SELECT_TYPE } from './config';
import { prizeFace } from './help/prizeFaces';
import { prizeLines } from './help/prizeTable';
import { daysLeftText, ownRankText, rowsOf } from './parts/boards';
import { packContent, rewardMap } from './rank/prizeTexts';
import { readAwards, readBoard } from './records';

const { TYPE_YEAR, TYPE_MONTH } = SELECT_TYPE;
const timed = (id: number, days: number) => ({ type: 'timeprop', params: `${id},${days}`, name: '新头像框' });

it.each([
  ['ends with the last tier', { 10: [] }, { 10: {} }, 1, 10],
  ['has 50 rows at the most', { 100: [] }, { 100: {} }, 1, 50],
  ['leaves out a tier of unknown worth', { 3: [], 10: [] }, { 10: {} }, 4, 7],
])('a board %s', (_, awards, ext, first, count) => {
  const rows = rowsOf(readBoard({ ...sentBoard(), awards, ext }));
  expect([rows[0].rank, rows.length]).toEqual([first, count]);
});

it('gives each row the tier of its rank, and stars for a missing name', () => {
  const rows = rowsOf(readBoard(sentBoard()));
  expect([3, 4, 10, 11].map(rank => rows[rank - 1].realvalue)).toEqual([288, 128, 128, 38]);
  expect(rows[5].texts).toEqual({ txtName: '**', txtScore: 'x91100' });
});

it.each([
  [50, TYPE_YEAR, true, '50'],
  [51, TYPE_YEAR, true, '50+'],
  [0, TYPE_MONTH, true, '未参加'],
  [0, TYPE_MONTH, false, '未报名'],
  [0, TYPE_YEAR, true, '未报名'],
])('tells rank %i on board %i, signed up: %s, as %s', (rank, period, isSignedUp, text) => {
  expect(ownRankText(rank, period, isSignedUp)).toBe(text);
});

it('counts a day that has begun, and none below 0', () => {
  expect([-5, 86_400, 86_401].map(lifetime => daysLeftText(readBoard({ lifetime })))).toEqual([
    '0天',
    '1天',
    '2天',
  ]);
});

it.each([
  [[gold(5), gold(7)], { gold: 7 }],
  [
    [
      { type: 'diamond', params: '3' },
      { type: 'prop', params: '120350' },
      { type: 'car', params: '1' },
    ],
    { zuanshi: 3, 120350: 1 },
  ],
  [[coupons(301, '2元话费')], { 130042: '话费2元' }],
  [[coupons(149, '购物卡')], { 130042: '购物卡1元' }],
  [[coupons(20_000, '礼券')], { 130042: '礼券2万张' }],
  [[timed(120319, 10_000), timed(120323, 30)], { 120319: '永久', 120323: 30 }],
  [[gold(5), { type: 'gold', params: '7,x' }, { type: 'diamond' }], { gold: 5 }],
])('hands %j to the reward popup', (items, map) => {
  expect(rewardMap(readAwards(items))).toEqual(map);
});

it('lists what a pack holds', () => {
  const items = [gold(123_400), coupons(300, '礼券'), coupons(300, '话费'), timed(120319, 1), timed(7, 1)];
  expect(packContent(readAwards(items))).toBe(
    '打开后获得：金币x12.34万，福利券300张，话费2元，年度王者头像框（永久），新头像框',
  );
});

it('has a line for each tier, and each new-star prize in one line only', () => {
  const lines = prizeLines(readBoard(sentBoard()), { need: 1, awards: readAwards([1, 2, 3].map(gold)) });
  expect(lines.map(({ title }) => title).join()).toBe('第1名,第2名,第3名,第4-10名,第11-50名,新星奖,新星奖');
  expect(lines.slice(5).map(({ awards }) => awards.map(({ count }) => count))).toEqual([[1, 2], [3]]);
});

it.each([
  ['100元购物卡', false, 2, '购物卡', '价值2元购物卡'],
  ['礼券', false, 300, '礼券', '福利券可在大厅领奖中心领取奖励。'],
  ['礼券', true, 2, '福利券', '价值2元福利券'],
])('shows 300 coupons named %s, in the skin: %s', (name, isSkin, count, title, content) => {
  const [item] = readAwards([coupons(300, name)]);
  expect(prizeFace(item, isSkin)).toMatchObject({ count, tip: { title, content } });
});
