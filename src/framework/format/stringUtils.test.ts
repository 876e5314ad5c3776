/*
 * Runs the functions of StringUtils through tables of arguments and expected texts. A helper looks
 * up the function by its name and spreads the arguments of a row into it. Functions that return
 * objects have tests of their own with toEqual, because toBe would compare identity.
 */
import { describe, expect, it } from 'vitest';
import { StringUtils } from './stringUtils';

type Case = [given: unknown[], text: string];

/**
 * The cast gives all functions one signature, so the compiler doesn't check the arguments in the
 * rows.
 */
function table(name: keyof typeof StringUtils, cases: Case[]) {
  const format = StringUtils[name] as (...args: unknown[]) => unknown;
  it.each(cases)(`${name} of %j is %s`, (given, text) => expect(format(...given)).toBe(text));
}

describe('amounts', () => {
  // A unit must be exceeded: 100000000 is still 10000万, and one more makes it 1.0亿.
  table('dealBigNum', [
    [[10000], '10000'],
    [[10001], '1.0万'],
    [[123456], '12.3万'],
    [[123456, 2], '12.34万'],
    [[10001, 0], '1万'],
    [[-150000], '-15万'],
    [[99999999], '9999.9万'],
    [[100000000], '10000万'],
    [[100000001], '1.0亿'],
  ]);
  // Here reaching the unit is enough, so 10000 is already 1万.
  table('dealBigNumEx2', [
    [[9999], '9999'],
    [[10000], '1万'],
    [[100000000], '1亿'],
  ]);
  // The threshold replaces the limit of 万 alone. Quotients are rounded: 129999 gives 12.9999 and
  // so 13.0万.
  table('dealBigNumEx', [
    [[99999], '99999'],
    [[100000], '10万'],
    [[122500], '12.3万'],
    [[129999], '13.0万'],
    [[999999, 1000000], '999999'],
    [[-123456789], '-1.2亿'],
  ]);
  // As plain text 1.5e-7 would be cut to "1.5e", so tiny values take another path to 0.00.
  table('toFixedEx', [
    [[1.999], '1.99'],
    [[5], '5'],
    [[1.5e-7], '0.00'],
    [[2.5, 0, false], '3'],
  ]);
  table('formatNumString', [
    [[123], '123'],
    [[1234567], '1,234,567'],
  ]);
  table('numberTozh', [
    [[12345], '1万2千345'],
    [[12345, '万'], '1万2345'],
    [[123456789], '1亿2345万6千789'],
    [[120000], '12万'],
    [[-12345], '-1万2千345'],
    [[0], '0'],
    [['coins'], ''],
  ]);
  // 10001 is first written 一万零千零百零十一; dropping the units after 零 and merging the zeros leaves
  // 一万零一.
  table('convertToChinaNum', [
    [[0], '零'],
    [[11], '十一'],
    [[20], '二十'],
    [[110], '一百一十'],
    [[10001], '一万零一'],
    [[100000], '十万'],
    [[205010], '二十万五千零一十'],
    [[100000000], '一亿'],
  ]);
});

describe('names', () => {
  // The limit of 6 counts characters first and width afterwards: six Chinese characters stay
  // whole, but of seven just three fit.
  table('dealNickName', [
    [['六个字的名字'], '六个字的名字'],
    [['七个字的大名字'], '七个字...'],
    [['abcdefg'], 'abcdef...'],
    [['abcde😀😀'], 'abcde...'],
    [[''], ''],
  ]);
  table('dealNickNameShort', [
    [['六个字的名字'], '六个字...'],
    [['abcdef'], 'abcdef'],
  ]);
  table('dealNickNameEx', [[['七个字的大名字'], '七个字的大名...']]);
  table('getNameWithTwoStar', [
    [['abcdef'], 'a**def'],
    [['ab'], 'a*'],
    [['a'], 'a'],
  ]);
});

describe('dates', () => {
  const evening = new Date(2024, 2, 5, 21, 7);
  table('formatDateTime', [[[evening.getTime() / 1000], '2024/03/05']]);
  table('formatDateTimeString', [[[evening], '2024/03/05 21:07']]);
  // Fractions of a second are dropped, and minutes beyond 99 keep all their digits.
  table('secToTime', [
    [[65.4], '01:05'],
    [[5999], '99:59'],
    [[6001], '100:01'],
  ]);
});

describe('request texts', () => {
  // The nested key d follows a brace, not a comma, so it keeps its opening quote. Text values are
  // matched whole, which protects the marks inside them.
  table('objToStr', [
    [[{ n: 1 }], 'n=1'],
    [[{ a: 1, b: 'x', c: { d: 2 } }], 'a=1;b="x";c={"d=2}'],
    [[{ text: ':-) well,', next: 1 }], 'text=":-) well,";next=1'],
    [[{}], ''],
  ]);

  it('reads members without braces', () => {
    expect(StringUtils.strToObj('"flag":0,"info":{"n":1}')).toEqual({ flag: 0, info: { n: 1 } });
  });

  it('reads an object with one field that is not JSON', () => {
    // The commas inside ext split it into two pieces, which are joined again and kept as raw text
    // while the rest is parsed as JSON.
    const read = StringUtils.parseStrToJson('{"uid":"1","ext":"{"a":1,"b":"x:y"}","session":"s"}');
    expect(read).toEqual({ uid: '1', ext: '{"a":1,"b":"x:y"}', session: 's' });
    expect(StringUtils.parseStrToJson('{"uid":"1","n":2,"m":3}')).toEqual({ uid: '1', n: 2, m: 3 });
  });

  it('reads an object with a query in one field', () => {
    // The odd field runs from the last comma before the first "&" to the first comma after the
    // last "&".
    const read = StringUtils.parseStrToJson2('{"uid":"1","n":2,"query":"a=1&b="2"&c=3","session":"s","m":3}');
    expect(read).toEqual({ uid: '1', n: 2, query: 'a=1&b="2"&c=3', session: 's', m: 3 });
  });
});
