import { expect, it } from 'vitest';
import { type Player, useBrowser } from './browser';
import { enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
useServers();

const NAME = '欧阳小明明';
/** Longer than the field takes letters. */
const PINYIN = "ou'yang'xiao'ming'ming";

/** What stands in the page's own fields, of which there is one while the player types. */
const typed = ({ page }: Player) =>
  page.locator('input').evaluateAll(fields => fields.map(field => (field as HTMLInputElement).value));

it('takes a name from an input method, goes on by Tab, and stays open at an Escape', async () => {
  const player = await enterLobby('&host=android');
  const { page } = player;
  await player.taps('exchangeNode', '地址', 'EditName');

  const inputMethod = await page.context().newCDPSession(page);
  for (let end = 1; end <= PINYIN.length; end++) {
    const caret = { selectionStart: end, selectionEnd: end };
    await inputMethod.send('Input.imeSetComposition', { text: PINYIN.slice(0, end), ...caret });
  }
  // The key that takes the proposed characters.
  await page.keyboard.press('Enter');
  await inputMethod.send('Input.insertText', { text: NAME });
  await page.keyboard.press('Tab');
  await page.keyboard.type('139');
  expect(await typed(player)).toEqual(['139']);

  await page.keyboard.press('Escape');
  await player.sees('139');
  expect(await typed(player)).toEqual([]);
  await player.taps('EditName');
  expect(await typed(player)).toEqual([NAME]);
});
