import { afterEach, beforeEach, expect, it } from 'vitest';
import { propEffect } from '#games/common/views/result/index';
import { EndType } from '../../model/gameDefine';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { ENUM_GAME_MODE } from '../../model/rules/cardRules';
import { TableData } from '../../model/table/TableData';
import { table } from '../../model/table/table';
import { emptyTable } from '../table.fixture';
import { endLabel } from './end/endLabel';
import { calcMul, feeLine, flagTip, goldSums } from './gold/explanations';
import { flagOf, standingsOf } from './gold/standings';
import { noteResult } from './result.fixture';

const {
  EndType_ShuangKou: DOUBLE,
  EndType_DanKou: SINGLE,
  EndType_ChaoDi: SWEEP,
  EndType_TaoPao: ESCAPE,
} = EndType;
const { ZW_GAME_STEP_MWSK: CLASSIC, ZW_GAME_STEP_SVSK: SARVO, ZW_GAME_STEP_VQSK: FENKA } = ENUM_GAME_MODE;

const plain = (markup?: string) => markup?.replace(/<.*?>/g, '');

beforeEach(() => noteResult());
afterEach(emptyTable);

it.each([
  [[2, 0, 1, 0], 0, { places: [1, 2, 0, 3], rows: [0, 2, 1, 3], hasWon: true }],
  [[0, 3, 1, 2], 3, { places: [3, 2, 0, 1], rows: [3, 1, 2, 0], hasWon: false }],
])('ranks the order %j from seat %i', (order, own, standings) => {
  expect(standingsOf(order, own)).toEqual(standings);
});

it.each([
  [{ nGameMode: SARVO }, DOUBLE, false, 0, '-6 -3(双扣) x2'],
  [{ nGameMode: SARVO }, DOUBLE, false, 5, '-1 -3(双扣) x2 +5'],
  [{ nGameMode: FENKA }, DOUBLE, false, 0, '-6 -3(双扣) x2 +0'],
  [{ nGameMode: SARVO, nSKMultType: 1 }, DOUBLE, true, 0, '16 4(双扣) x4'],
  [{ nGameMode: SARVO }, SINGLE, true, 0, '8 2(单扣) x4'],
  [{ nGameMode: SARVO }, SWEEP, true, 5, '5 0 x4 +5'],
])('explains the multiplier under %j, end %i, won %s, with %i', (rules, sEndType, hasWon, gong, values) => {
  table.room.gameConfig = rules;
  const sums = calcMul({ ...TableData.winLostResult, sEndType, sGong: [0, gong, 0, 0] }, 1, hasWon);
  expect(sums.map(terms => terms.map(([, value]) => value).join(' '))).toEqual([values]);
});

it.each([
  [6000, 0, [], []],
  [6300, 300, [], ['金币+6300 底分x倍数+6000 加成+300']],
  [4000, 0, [], ['金币+4000 底分x倍数+6000 封顶-2000']],
  [0, 0, [0, -900], ['金币0 底分x倍数+6000 托管-6000']],
])('says why the gold is %i, with a bonus of %i and the penalties %j', (gold, bonus, penalties, sums) => {
  table.lasting.baseScore = 500;
  table.lasting.winLostResult.iScore[0] = gold;
  table.hand.trustPunishment = penalties;
  table.hand.extraBonus = new GL.msgExtraBonus({ nVipBonus: [bonus, 0, 0, 0] });
  expect(goldSums(0).map(terms => terms.map(term => term.join('')).join(' '))).toEqual(sums);
});

it('takes the doubled bombs of a win apart', () => {
  table.room.playerGameConfig = new GL.msgPlayerConfig({ bDoubleBomb: true });
  const bombs = (hasWon: boolean) =>
    calcMul(TableData.winLostResult, 0, hasWon)[1]?.map(([, value]) => value);
  expect([bombs(true), bombs(false)]).toEqual([['4', '2', 'x2'], undefined]);
});

it('flags the way a hand ended before a penalty, and that before a cap', () => {
  Object.assign(table.hand, { trustChastise: [1, 1], resultFlag: [1, 1, 1, -1] });
  const result = { ...TableData.winLostResult, sEndType: ESCAPE, sEscapeSeat: 0, sChaoDiSeat: 1 };
  expect([0, 1, 2, 3].map(seat => flagOf(result, seat))).toEqual(['escape', 'penalty', 'cap', 'floor']);
});

it.each([
  [[-30_000, 0, -1, 0], '托管时间超过20秒,本场承担对家损失3.00万金币（损失不包含贡献分输赢）'],
  [[-800, 0, 0, 0], '托管时间超过20秒,本场赢800金币清零'],
])('explains the penalties %j', (penalties, text) => {
  table.hand.trustPunishment = penalties;
  expect(plain(flagTip('penalty', 0))).toBe(text);
});

it.each([
  [0, DOUBLE, '本场对局费10'],
  [300, SWEEP, '本局不扣对局费'],
  [-1, DOUBLE, ''],
])('names a fee of %i after end %i', (servicePay, endType, line) => {
  table.lasting.gameZhang.servicePay = servicePay;
  expect(feeLine(endType)).toBe(line);
});

it.each([
  [{ nBoxMode: 1 }, DOUBLE, '双扣4翻'],
  [{ nBoxMode: 1, nBombMultiType: 2 }, DOUBLE, '双扣'],
  [{ nGameMode: CLASSIC }, SINGLE, '单扣'],
  [{}, SWEEP, '抄底'],
])('labels the end under %j', (rules, sEndType, label) => {
  table.room.gameConfig = rules;
  expect(endLabel({ sEndType, sWinMut: 4 })).toBe(label);
});

it.each([
  [1500, 20_000, '免输已生效，免输 1500 金币'],
  [0, 20_000, '翻倍已生效，额外赢 2万 金币'],
  [0, 20_500, '翻倍已生效，额外赢 20500 金币'],
  [0, 0, undefined],
])('tells of %i saved and %i won on top', (nUseNoPayProp, nUseDoublePayProp, text) => {
  expect(plain(propEffect({ nUseNoPayProp, nUseDoublePayProp })?.text)).toBe(text);
});
