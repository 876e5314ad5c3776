/*
 * Checks that the award text reader returns full records for readable texts and an empty one
 * otherwise. One bad spot costs the whole record: even with a good b=1 further on, the result is
 * {}.
 */
import { expect, it } from 'vitest';
import { formatLuaAwardData as read } from './awardText';

it.each<[string, object]>([
  ['propsid=3;addcharm=5;', { propsid: 3, addcharm: 5 }],
  ['status=0', { status: 0 }],
  ['n={a=1;};u=[[x=1;y]];b=2;', { n: { a: 1 }, u: 'x=1;y', b: 2 }],
  ['a={b={c=-1.5;}d=[[]]}e="";f=\'\';', { a: { b: { c: -1.5 }, d: '' }, e: '', f: '' }],
  ['a=[==[ ]] {x;} ]=] ]==]b=true', { a: ' ]] {x;} ]=] ', b: true }],
  [' a = 007 ;\n b = "say \\"hi\\";" ; ', { a: 7, b: 'say "hi";' }],
  ['a=[[两行\n的字]];b={};', { a: '两行\n的字', b: {} }],
  [
    'gameid=42108;classfunc=[[StoreLayer]];funcargs=[[gold]];showtimes=1;urlImage=[[a]];',
    { gameid: 42108, classfunc: 'StoreLayer', funcargs: 'gold', showtimes: 1, urlImage: 'a' },
  ],
])('reads %s', (text, record) => {
  expect(read(text)).toEqual(record);
});

// The last text opens 100,000 levels. Whether the recursion exhausts the stack or meets the end of
// the text first, the reader throws and its catch gives {}.
it.each([
  undefined,
  null,
  '',
  ';',
  'a',
  'a=',
  'a=;b=1;',
  'a=1 b=2;',
  'a=word;',
  'a=[[open;b=1;',
  'a={b=1;',
  'a=1;}',
  '=1;',
  '{a=1;}',
  'a={'.repeat(100_000),
])('gives an empty record for %.20s', text => {
  expect(read(text)).toEqual({});
});

it('keeps names that objects have by nature apart', () => {
  const record = read('__proto__={polluted=1;};constructor=2;');
  expect(Object.keys(record)).toEqual(['__proto__', 'constructor']);
  // Object.fromEntries defines __proto__ as an own field. Plain assignment would replace the
  // prototype instead, and polluted would be found through it.
  expect((record as Record<string, unknown>).polluted).toBeUndefined();
});
