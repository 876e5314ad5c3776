import { expect, it } from 'vitest';
import { Player, useBrowser } from './browser';

declare global {
  interface Window {
    /** What the client makes its sound with. */
    sound: AudioContext;
  }
}

useBrowser();

it('opens screens over each other, closes them and switches scenes', async () => {
  const player = await Player.open('&scene=demo');
  await player.taps('叠起来');
  await player.taps('确认');
  await player.seesNo('demoMessage');
  await player.taps('btnClose');
  await player.seesNo('demoSetting');
  await player.taps('换场景');
  await player.isInScene('demo2');
});

it('is silent while its page is hidden', async () => {
  const player = await Player.open('&scene=demo');
  const { page } = player;
  await page.evaluate(() => {
    const Sound = AudioContext;
    window.AudioContext = class extends Sound {
      constructor() {
        super();
        window.sound = this;
      }
    };
  });
  const becomes = async (hidden: boolean, state: string) => {
    await page.evaluate(isHidden => {
      Object.defineProperty(document, 'hidden', { value: isHidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, hidden);
    await page.waitForFunction(wanted => window.sound.state === wanted, state);
  };
  await player.taps('音乐');
  expect(await page.evaluate(() => !!window.sound)).toBe(true);
  await becomes(true, 'suspended');
  await becomes(false, 'running');
});

it('puts the caret behind a password that a finger opens, and later between the dots that it taps', async () => {
  const player = await Player.open('&scene=demo', '', { hasTouch: true });
  const { page } = player;
  await player.taps('组件');
  await player.sees('●●●●●●●');
  const { x, y, height } = await page.evaluate(() => window.inspector.find('●●●●●●●')!);
  const dot = 13;
  const typesAt = async (dots: number, letter: string) => {
    await page.touchscreen.tap(x + dots * dot, y + height / 2);
    await page.locator('input').press(letter);
    return page.locator('input').inputValue();
  };
  expect(await typesAt(3, '!')).toBe('lotus88!');
  expect(await typesAt(8.5, '?')).toBe('lotus88!?');
  expect(await typesAt(5, '-')).toBe('lotus-88!?');
});
