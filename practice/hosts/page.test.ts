import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { hostScript } from './hostPlugin';

/** What the hosts and these tests keep on the page. */
interface HostPage extends Window {
  practiceHost?: { messages: { data: string }[] };
  VkrSupport?: { vkrInvoke(face: string, method: string, text: string): string };
  vkrCallBack?(code: number, message: string): void;
  codes?: number[];
}

const { findChromium } = await import(join(import.meta.dirname, '../../scripts/chromium.mjs'));

describe.skipIf(!findChromium())('around a page', { timeout: 60_000 }, () => {
  let browser: Browser;
  let content: string;
  beforeAll(async () => {
    [browser, content] = await Promise.all([
      chromium.launch({ executablePath: findChromium() }),
      hostScript(),
    ]);
  }, 60_000);
  afterAll(() => browser?.close());

  async function open(host: string) {
    const page = await browser.newPage();
    await page.addInitScript({ content });
    await page.route('http://client/**', route =>
      route.fulfill({ contentType: 'text/html', body: '<p>client</p>' }),
    );
    await page.goto(`http://client/?host=${host}`);
    return page;
  }

  it('the web-view host catches its addresses, and the page stays', async () => {
    const page = await open('webview');
    const messages = await page.evaluate(async () => {
      for (const data of ['a&b', '中']) {
        location.href = `jswv://data=${encodeURIComponent(JSON.stringify({ eventName: 'normal', data }))}`;
        await new Promise(resolve => setTimeout(resolve));
      }
      return (window as HostPage).practiceHost!.messages;
    });
    expect(messages.map(({ data }) => data)).toEqual(['a&b', '中']);
    expect(await page.textContent('p')).toBe('client');
  });

  it('the desktop shell tells who gets no seat why, and the client never starts', async () => {
    const page = await browser.newPage();
    await page.route('**/desktop/enter', route =>
      route.fulfill({ headers: { 'access-control-allow-origin': '*' }, json: { message: '没有座位' } }),
    );
    const client = `<script type="module">document.querySelector('p').textContent = 'started'</script>`;
    await page.route('http://client/**', route =>
      route.fulfill({
        contentType: 'text/html; charset=utf-8',
        body: `<head><script>${content}</script>${client}</head><p>client</p>`,
      }),
    );
    await page.goto('http://client/?host=desktop', { waitUntil: 'commit' });
    await page.waitForSelector('text=没有座位');
    await page.waitForFunction(() => document.readyState === 'complete');
    expect(await page.textContent('p')).toBe('client');
  });

  /** By what the servers know a guest, and who logs in through the phone's WeChat. */
  const identity = (page: Page) =>
    page.evaluate(() => {
      const client = window as HostPage;
      const call = (functionName: string) =>
        client.VkrSupport!.vkrInvoke('', 'callFunction', JSON.stringify({ functionName }));
      return new Promise<string[]>(resolve => {
        client.vkrCallBack = (_, login) => resolve([call('getDeviceID'), login]);
        call('WXLogin');
      });
    });

  it('a phone is known again, and is no other', async () => {
    const [page, other] = [await open('android'), await open('android')];
    const [device, login] = await identity(page);
    await page.reload();
    expect(await identity(page)).toEqual([device, login]);
    expect(await identity(other)).toEqual([
      expect.not.stringMatching(device),
      expect.not.stringMatching(login),
    ]);
  });

  it('a phone does not reward a video that was closed early', async () => {
    const page = await open('android&store=oppo');
    await page.evaluate(() => {
      const client = window as HostPage;
      client.codes = [];
      client.vkrCallBack = (code: number) => client.codes!.push(code);
      const text = JSON.stringify({ functionName: 'show_oppo_video_ad' });
      client.VkrSupport!.vkrInvoke('UserInterface', 'callFunction', text);
    });
    await page.click('text=关闭广告');
    await page.waitForFunction(() => (window as HostPage).codes?.length === 2);
    expect(await page.evaluate(() => (window as HostPage).codes)).toEqual([62003, 62001]);
  });
});
