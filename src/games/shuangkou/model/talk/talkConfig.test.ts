import { expect, it } from 'vitest';
import { talkConfig } from './talkConfig';

const { Mobile2PCIndex, PC2MobileIndex, getMsgText, ZW_TALK_TEXT, ZW_TALK_TEXT_MW } = talkConfig;

it('numbers the phrases as the desktop client does', () => {
  expect([1, 18, 19, 35, 300].map(Mobile2PCIndex)).toEqual([0, 17, 100, 116, 300]);
  expect([17, 100, 205, 118, -1].map(PC2MobileIndex)).toEqual([18, 19, 205, undefined, undefined]);
});

it.each([
  [false, ZW_TALK_TEXT],
  [true, ZW_TALK_TEXT_MW],
])('shows at the far end what was picked (classic rules: %s)', (classic, phrases) => {
  const heard = phrases.map(({ id }) => getMsgText(PC2MobileIndex(Mobile2PCIndex(id)) ?? 0, classic));
  expect(heard).toEqual(phrases.map(({ txt }) => txt));
  expect(new Set(heard).size).toBe(50);
});
