/*
 * Plays the desktop shell for the bridge: a fake JS2CppMessage parses each message text into one
 * shared list, which the tests compare with what they expect. The storage is a single shared
 * object, so it is emptied after each test and the fake globals are taken away.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CefUtil } from './cefUtil';
import { localData } from './localData';
import { shellPage } from './shell';

let sent: any[];

beforeEach(() => {
  sent = [];
  shellPage.app = { JS2CppMessage: (_, text) => sent.push(JSON.parse(text)) };
});
afterEach(() => {
  localData.clear();
  delete shellPage.app;
  delete shellPage.localData;
});

it('gives a default for what is absent or empty, and tells the shell of removed keys', () => {
  for (const [key, value] of Object.entries({ zero: 0, text: '', kept: 'a', gone: 'b' }))
    localData.setItem(key, value);
  // A removed key that held a value stays with null, so it reaches the shell in the saved text; a
  // key that was never set must not appear there.
  localData.removeItem('gone');
  localData.removeItem('never there');
  expect(['zero', 'text', 'kept', 'gone'].map(key => localData.getItem(key, 'default'))).toEqual([
    'default',
    'default',
    'a',
    'default',
  ]);
  expect(localData.getItem('never there')).toBeNull();
  localData.saveData();
  expect(sent).toEqual([{ method: 'OnSaveLocalData', data: '{"zero":0,"text":"","kept":"a","gone":null}' }]);
});

// Undefined becomes an empty text, which fails to parse and is logged once; an object is not text
// and is passed over without a word.
it.each([
  ['{"a":"new"}', 'new', 0],
  [undefined, 'old', 1],
  ['{"a":', 'old', 1],
  ['null', 'old', 1],
  ['["x"]', 'old', 1],
  [{ a: 'new' }, 'old', 0],
])('takes over stored data only from the text of a record: %j', (stored, value, complaints) => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  localData.setItem('a', 'old');
  shellPage.localData = stored;
  localData.loadData();
  expect(localData.getItem('a')).toBe(value);
  expect(log.mock.calls).toEqual(Array(complaints).fill(['非法的本地存储数据!']));
  log.mockRestore();
});

it('serves the title bar', () => {
  CefUtil.listenCefClose();
  CefUtil.setWndTop(false);
  shellPage.callToolBalClose?.();
  expect(sent.map(({ method, top }) => method + (top ?? ''))).toEqual([
    'SetWndTop0',
    'OnSaveLocalData',
    'TitleBarClose',
  ]);
  delete shellPage.app;
  expect(() => CefUtil.closeCef()).not.toThrow();
});
