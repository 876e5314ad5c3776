import { Component, component, fields } from '#engine';
import { AudioSource } from '#engine/audio/audioSource';
import type { SoundClip } from '#engine/audio/sounds';
import { loadByPath } from '#framework/sound/clips';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';

/** Plays the lobby's clips for whoever asks on the UI bus, apart from the switches of `sound`. */
@activeUIEmit
@component('AudioManager')
export class AudioManager extends fields(Component, { musicSource: AudioSource, effectSource: AudioSource }) {
  override hears() {
    const { effectSource, musicSource } = this;
    return {
      playMusic: (path: string): void =>
        withClip(musicSource, path, clip => {
          musicSource.clip = clip;
          musicSource.play();
        }),
      playEffect: (path: string): void =>
        withClip(effectSource, path, clip => effectSource.playOneShot(clip)),
      setMusicVolume(volume: number): void {
        musicSource.volume = volume;
      },
      setEffectVolume(volume: number): void {
        effectSource.volume = volume;
      },
    };
  }
}

/** The bundle keeps what it has loaded. A clip that can't be had is not heard. */
function withClip(source: AudioSource, path: string, play: (clip: SoundClip) => void): void {
  if (!source.volume) return;
  loadByPath(path, 'hall').then(
    clip => source.isValid && play(clip),
    () => {},
  );
}

declare module '#framework/uibus/views' {
  interface Views {
    audioManager: AudioManager;
  }
}
