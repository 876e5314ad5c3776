import type { Effect } from './effect';
import type { Sounding } from './output';

/** Words that the browser speaks in place of a recorded voice. Without text it is only a call. */
export interface VoiceLine {
  say: string;
  woman: boolean;
}

/** Two notes that call, where no voice can speak. */
export const voiceCall = (woman: boolean): Effect => ({
  loud: 0.35,
  tones: (woman ? [440, 587] : [294, 220]).map((pitch, i) => ({
    voice: 'pipe',
    pitch,
    at: i * 0.13,
    seconds: 0.24,
  })),
});

/** Lines that have not come to their end. Browsers speak them one after another. */
const queue = new Set<SpeechSynthesisUtterance>();

const synthesis = (): SpeechSynthesis | undefined => globalThis.speechSynthesis;
// Browsers list their voices only some time after they were first asked.
synthesis()?.getVoices();

// An iPhone lets a page speak only once it has begun to inside a tap.
const beginToSpeak = () => synthesis()?.speak(new SpeechSynthesisUtterance(''));
globalThis.addEventListener?.('touchend', beginToSpeak, { capture: true, once: true });

function chineseVoice(): SpeechSynthesisVoice | undefined {
  const voices = synthesis()?.getVoices() ?? [];
  return voices.find(v => /^zh[-_]CN/i.test(v.lang)) ?? voices.find(v => /^(zh|cmn)/i.test(v.lang));
}

/** Speaks a line; answers nothing where nobody can. A table that has moved on does not wait for old lines. */
export function speak({ say, woman }: VoiceLine, volume: number): Sounding | null {
  const speaker = synthesis();
  const voice = say && chineseVoice();
  // Some browsers would go on speaking in the background.
  if (!speaker || !voice || globalThis.document?.hidden) return null;
  if (queue.size > 1) silence(speaker);
  const line = new SpeechSynthesisUtterance(say);
  Object.assign(line, { voice, lang: voice.lang, volume, rate: 1.15, pitch: woman ? 1.15 : 0.8 });
  line.onend = line.onerror = () => queue.delete(line);
  queue.add(line);
  speaker.speak(line);
  return { setVolume: () => {}, stop: () => queue.has(line) && silence(speaker) };
}

function silence(speaker: SpeechSynthesis): void {
  queue.clear();
  speaker.cancel();
}
