import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { AudioSource } from '#engine/audio/audioSource';
import { pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { hostBridges } from '../bridges/hostBridges';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import { Audiomanager } from './audiomanager';
import { Sound } from './sound';

useHeadlessEngine();

let sound: Sound;
/** What was started, in order. */
let heard: string[];

const stored = (key = 'sound') => JSON.parse(localStore.getItem(key) ?? 'null');
const arrive = () => pass(5);

beforeEach(() => {
  localStore.clear();
  testBundle('hall', []);
  heard = [];
  const { play } = AudioSource.prototype;
  vi.spyOn(AudioSource.prototype, 'play').mockImplementation(function (this: AudioSource) {
    heard.push(`${this.clip?.bundleName}:${this.clip?.path}`);
    play.call(this);
  });
  sound = Sound.new();
});
afterEach(() => vi.restoreAllMocks());

describe('the stored settings', () => {
  const byDefault = {
    musicIsOpen: true,
    effectIsOpen: true,
    musicVolume: 1,
    effectVolume: 1,
    isAllOpen: true,
    sexVoice: 0,
  };

  it.each([
    [null, byDefault],
    ['{"musicIsOpen"', byDefault],
    ['{"isAllOpen":false,"musicVolume":0.5,"other":1}', { ...byDefault, musicVolume: 0.5, other: 1 }],
  ])('begin from %s', (text, record) => {
    localStore.clear();
    if (text) localStore.setItem('sound', text);
    Sound.new();
    expect(stored()).toEqual(record);
  });

  it('change under their own switches only', () => {
    sound.setMusicOpen(false);
    sound.setSoundVolume(0.5);
    expect(stored()).toMatchObject({ musicVolume: 1, effectVolume: 0.5, musicIsOpen: false });
    expect(sound.getMusicVolume()).toBe(0.5);
  });
});

describe('music', () => {
  it('of the latest request plays, whichever clip comes last', async () => {
    testBundle('tpmj', []);
    sound.playMusic('res/sound/bg');
    sound.playMusic('res/sound/gamebg', true, 'tpmj');
    await arrive();
    expect(heard).toEqual(['tpmj:res/sound/gamebg']);
    expect(sound.isMusicPlaying()).toBe(true);
  });

  it('that was stopped on its way waits to be resumed', async () => {
    sound.playMusic('res/sound/bg');
    sound.stopMusic();
    sound.setAllOpen(false);
    await arrive();
    expect(heard).toEqual([]);
    sound.setAllOpen(true);
    sound.resumeMusic();
    expect(heard).toEqual(['hall:res/sound/bg']);
  });

  it('that was asked for while it was off begins with the switch', async () => {
    sound.setMusicOpen(false);
    sound.playMusic('res/sound/bg');
    await arrive();
    expect(heard).toEqual([]);
    sound.switchMusic();
    await arrive();
    expect([heard, stored().musicIsOpen]).toEqual([['hall:res/sound/bg'], true]);
    sound.switchMusic();
    expect([sound.isMusicPlaying(), stored().musicIsOpen]).toEqual([false, false]);
  });

  it('cannot be switched off before any was played, nor stopped behind the master switch', async () => {
    sound.switchMusic();
    expect(sound.getMusicOpen()).toBe(true);
    sound.playMusic('res/sound/bg');
    await arrive();
    sound.setAllOpen(false);
    sound.stopMusic();
    sound.setAllOpen(true);
    expect(sound.isMusicPlaying()).toBe(true);
  });
});

describe('an effect', () => {
  it('comes from the bundle that is named, else set, else the lobby', async () => {
    testBundle('tpmj', []);
    testBundle('resources', []);
    sound.playEffects(['a', '']);
    sound.setSoundBundleName('tpmj');
    sound.playEffect('b');
    sound.playEffect('c', false, 'loading');
    sound.setSoundBundleName();
    sound.playEffectShot('d');
    await arrive();
    expect(heard).toEqual(['hall:a', 'tpmj:b', 'resources:c', 'hall:d']);
    expect([...sound.myEffectsClicp.keys()]).toEqual(['a', 'b', 'c']);
  });

  it('can be stopped by its path, also on its way, and tells of its end', async () => {
    const onEnd = vi.fn();
    sound.playEffect('win', false, 'hall', onEnd);
    await arrive();
    const first = sound.myEffectsClicp.get('win');
    sound.playEffect('win');
    await arrive();
    sound.stopEffect('win');
    expect([first?.playing, sound.myEffectsClicp.get('win')?.playing]).toEqual([true, false]);
    sound.playEffect('lose');
    sound.stopEffect('lose');
    sound.playEffect('click');
    sound.stopAllEffects();
    sound.playEffect('coin');
    sound.switchSound();
    await pass(5000);
    expect(heard).toEqual(['hall:win', 'hall:win']);
    expect(onEnd).toHaveBeenCalledTimes(1);
  });

  it('from a bundle that is not loaded leaves a line in the log', async () => {
    const log = vi.spyOn(console, 'log').mockImplementation(() => {});
    sound.playEffect('a', false, 'gone');
    await arrive();
    expect(heard).toEqual([]);
    expect(log).toHaveBeenCalledWith('声音所在分包不存在或已经被销毁');
  });
});

it('finds clips by short names', async () => {
  testBundle('tpmj', [
    { path: 'sound/man/hu', kind: 'sound', content: 'hu.mp3' },
    { path: 'sound/xhu', kind: 'sound', content: 'xhu.mp3' },
  ]);
  const found = Promise.all([sound.load('hu'), sound.load('u')]);
  await arrive();
  expect((await found).map(clip => clip?.data)).toEqual(['hu.mp3', undefined]);
});

it('plays files through the audio library of the desktop shell', async () => {
  testBundle('hall', [{ path: 'bg', kind: 'sound', content: 'bg.mp3' }]);
  const calls: unknown[] = [];
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void calls.push([name, ...args]);
  const page = {
    setLoop: note('loop'),
    onEnd: () => {},
    play: note('play'),
    pause: note('pause'),
    stop: note('stop'),
  };
  const make = (sources: string[]) => {
    calls.push(['make', ...sources]);
    return page;
  };
  hostBridges.pageAudio = { make, setVolume: note('volume') };
  pcFrame.PLATFORM = Platform.CEF;
  sound.setMusicVolume(0.5);
  sound.playMusic('bg');
  await arrive();
  sound.stopMusic();
  sound.playEffect('click');
  await arrive();
  expect(calls).toEqual([['make', 'bg.mp3'], ['loop', true], ['volume', 0.5], ['play'], ['stop']]);
  expect(heard).toEqual(['hall:click']);
  hostBridges.pageAudio = null;
  pcFrame.PLATFORM = Platform.WEB;
});

describe('the call-out voice', () => {
  it('is standard and a woman until the player chooses', () => {
    const voice = Audiomanager.new();
    expect([voice.getDubName(voice.getDubs()), voice.getSexName(), voice.getAudioEnable()]).toEqual([
      'PTH',
      'Women',
      true,
    ]);
    expect(stored('audio')).toEqual({ femaleTone: true, dubType: 0, enable: true });
    voice.setTones(false);
    voice.setDubs(5);
    const next = Audiomanager.new();
    expect([next.getDubName(next.getDubs()), next.getSexName(), next.getDubName(6)]).toEqual([
      'LSH',
      'Man',
      undefined,
    ]);
  });

  it('has clips for the plays it knows', () => {
    const voice = Audiomanager.new();
    expect([voice.getAudioSound('PLAY_2_ZHANG'), voice.getAudioSound('PLAY')]).toEqual([
      'res/sound/Dialect/%s/%s/er_%d',
      '',
    ]);
  });
});
