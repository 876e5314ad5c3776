/*
 * Runs audio sources on a fake clock, since the end of a clip comes from a timer and not from what
 * is heard. The sounds and the bundle are set up once for all tests; source() loads a clip by its
 * path, puts it on a node and counts its ends.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Bundle } from '../assets/bundle';
import { instantiate } from '../instantiate';
import { Node } from '../node';
import { pass } from '../testing';
import { AudioSource } from './audioSource';
import { type SoundClip, secondsOf, setSounds, soundFor } from './sounds';

const tone = { voice: 'bell', pitch: 440, seconds: 1.5 } as const;
setSounds([
  ['Public/award', { loud: 0.5, tones: [tone] }],
  [
    'Public/bg',
    { key: 440, beatsPerMinute: 60, parts: [{ voice: 'bell', loud: 1, seconds: 1, notes: '1 2 3' }] },
  ],
]);

const file = { path: 'res/sound/win', kind: 'sound' as const, content: 'code/win-1a2b.mp3' };
const hall = new Bundle('hall', [file]);

async function clip(path: string): Promise<SoundClip> {
  const loading = new Promise<SoundClip>((done, fail) =>
    hall.load(path, 'sound', null, (error, sound) => (error ? fail(error) : done(sound))),
  );
  // The timers are faked in these tests, so time is moved on before the load is awaited.
  await pass(1);
  return loading;
}

/** A source on a node that is in no scene, as the sound service has them. */
async function source(path: string, settings: Partial<AudioSource> = {}) {
  const made = new Node('sound').addComponent(AudioSource, { clip: await clip(path), ...settings });
  const ended = vi.fn();
  made.onEnded = ended;
  return { made, ended };
}

describe('an audio source where nothing can be heard', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it('ends after the length of its clip, however often it is paused', async () => {
    const { made, ended } = await source('res/sound/Public/award');
    // The award lasts 1.5 s, so a quarter is 375 ms. Three quarters are played with 5 s of pause
    // after each, which must not count; the last quarter still runs after 355 ms and has ended
    // after 395 ms.
    const quarter = (secondsOf(made.clip?.data ?? '') * 1000) / 4;
    for (let pauses = 0; pauses < 3; pauses++) {
      made.play();
      await pass(quarter);
      made.pause();
      expect(made.playing).toBe(false);
      await pass(5000);
    }
    made.play();
    await pass(quarter - 20);
    expect([made.playing, ended.mock.calls.length]).toEqual([true, 0]);
    await pass(40);
    expect([made.playing, ended.mock.calls.length]).toEqual([false, 1]);
  });

  it('reports no end of a loop or of a clip that was stopped', async () => {
    const music = await source('res/sound/Public/bg', { loop: true });
    const effect = await source('res/sound/Public/award');
    music.made.play();
    effect.made.play();
    effect.made.stop();
    // A loop sets no timer for its end, and stop() clears that of the effect, so even 100 s bring
    // no call.
    await pass(100_000);
    expect([music.made.playing, effect.made.playing]).toEqual([true, false]);
    expect([music.ended.mock.calls.length, effect.ended.mock.calls.length]).toEqual([0, 0]);
    // Playbacks are kept per component, so stopping the copy must not reach the original.
    const copy = instantiate(music.made.node).getComponent(AudioSource);
    copy?.stop();
    expect(music.made.playing).toBe(true);
  });

  it('plays a real file at the path', async () => {
    // The listed file goes before a made sound, though soundFor() still answers for the same path.
    expect((await clip('res/sound/win')).data).toBe(file.content);
    expect(soundFor('hall', 'res/sound/win')).toHaveProperty('tones');
  });
});
