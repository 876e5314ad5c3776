import { expect, it } from 'vitest';
import { sampleBoard } from './board.fixture';
import { ownTexts, tierTexts, timeLeftText } from './boardTexts';
import { awardFor } from './certificates';
import { BoardType, readBoard } from './replies';

const { halfMonth, month } = BoardType;

it.each([
  [halfMonth, 50, '50'],
  [halfMonth, 51, '50+'],
  [month, 100, '100'],
  [month, 101, '100+'],
  [month, 0, '暂无名次'],
])('tells on board %i rank %i as %s', (type, rank, text) => {
  expect(ownTexts(sampleBoard({ type, person: { rank, count: 9800 } }), false)?.rank).toBe(text);
});

it('has no own row on a board without an end', () => {
  expect(ownTexts(sampleBoard({ lifetime: -1 }), false)).toBeUndefined();
});

it('lists as many tiers as the board has rows, in the order of their ranks', () => {
  const gold = ['1', '25000'].map(params => ({ type: 'gold', params }));
  const awards = Object.fromEntries([100, 9, 1, 2, 3, 20, 50].map(last => [last, gold]));
  const tiers = tierTexts(readBoard({ type: halfMonth, awards }));
  expect(tiers.map(({ place }) => place)).toEqual([1, 2, 3, '4-9', '10-20', '21-50']);
  expect(tiers[0]).toMatchObject({ gold: '2.5万', prop: '', cerf: '' });
});

it('tells the time in one unit', () => {
  const texts = [86_401, 86_400, 3600, 60, 0, -1].map(timeLeftText);
  expect(texts).toEqual(['1天', '24小时', '60分', '60秒', '0秒', '已结束']);
});

it('has two grades of award', () => {
  const pages = [0, 1, 30, 31, 50, 51].map(rank => awardFor(rank)?.page);
  expect(pages).toEqual([undefined, 'certthirty', 'certthirty', 'certfifty', 'certfifty', undefined]);
});
