import { expect, it } from 'vitest';
import { ruleTip } from '../privateRoom/ruleWords';
import { winTitleOf } from './winTitle';

it.each([
  [[20], '平胡', 1],
  [[117], '胡了', 1],
  [[20, 1004], '杠开', 2],
  [[1001, 14], '七对爆头', 3],
  [[34, 1001], '爆头', 2],
  [[20, 61, 1007], '杠飘', 3],
  [[55], '双财飘', 4],
])('gives the fans %j the title %s of grade %i', (ids, name, grade) => {
  expect(winTitleOf(ids.map(nFanID => ({ nFanID })))).toEqual({ name, grade });
});

it.each([
  [{ nJokerType: 1, nBankFrom: 2, nChiSanTan: 1, nHuType: 1 }, '翻财神、笃二老庄、三摊承包、自摸胡'],
  [{ nJokerType: 0, nBankFrom: 9, nChiSanTan: 0, nHuType: 0 }, '白板财神、无承包、庄闲放铳'],
  [{ nBoxMode: 0 }, ''],
])('sums up the rules %j', (rule, tip) => {
  expect(ruleTip(rule)).toBe(tip);
});
