/*
 * Checks when a line goes to the browser's speech and when speak() answers null, so that the
 * caller can make another sound. The imitated browser records lines and cancels in order and never
 * reports the end of a line, so lines stay in the queue until they are cancelled.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { speak } from './speech';

afterEach(() => vi.unstubAllGlobals());

/** A browser with these voices, which notes what it is told. */
function browser(...languages: string[]) {
  const told: string[] = [];
  vi.stubGlobal('speechSynthesis', {
    getVoices: () => languages.map(lang => ({ lang })),
    speak: (line: { text: string; lang: string }) => told.push(`${line.text} ${line.lang}`),
    cancel: () => told.push('cancel'),
  });
  vi.stubGlobal(
    'SpeechSynthesisUtterance',
    class {
      constructor(readonly text: string) {}
    },
  );
  return told;
}

it('speaks with the Mandarin voice, two lines in a row, and drops them for a third', () => {
  // The Hong Kong voice comes first in the list, so taking the first Chinese voice would fail
  // here.
  const told = browser('en-US', 'zh-HK', 'zh-CN');
  for (const say of ['杠开', '七对子', '三']) speak({ say, woman: true }, 1);
  // With two lines still queued, the third cancels both before it is spoken.
  expect(told).toEqual(['杠开 zh-CN', '七对子 zh-CN', 'cancel', '三 zh-CN']);
});

it('leaves the call to others where there are no words or no Chinese voice', () => {
  expect(speak({ say: '三', woman: true }, 1)).toBeNull();
  const told = browser('en-US');
  expect(speak({ say: '三', woman: true }, 1)).toBeNull();
  browser('zh-CN');
  expect(speak({ say: '', woman: true }, 1)).toBeNull();
  expect(told).toEqual([]);
});

it('is heard on an iPhone, which wants the first line to begin inside a tap', async () => {
  // The listener for the tap is added on import, so the module is loaded again once
  // addEventListener is replaced.
  vi.resetModules();
  let tap = () => {};
  vi.stubGlobal('addEventListener', (_: string, fn: () => void) => {
    tap = fn;
  });
  const told = browser('zh-CN');
  let [isInTap, maySpeak] = [false, false];
  const { speak } = speechSynthesis;
  speechSynthesis.speak = line => {
    // One line spoken inside a tap opens speech for good; earlier ones are swallowed.
    maySpeak ||= isInTap;
    if (maySpeak) speak(line);
  };
  const phone = await import('./speech');
  isInTap = true;
  tap();
  isInTap = false;
  phone.speak({ say: '三', woman: true }, 1);
  expect(told.at(-1)).toBe('三 zh-CN');
});
