import { clamp } from '../clamp';
import { Component, component } from '../component';
import { Playback } from './playback';
import type { SoundClip } from './sounds';

/** What each source is playing. It stands apart from the components, whose fields are shared with their copies. */
const playbacks = new WeakMap<AudioSource, Playback>();

/** Plays one clip at a time. It needs no running scene, and its end comes also where nothing can be heard. */
@component('AudioSource')
export class AudioSource extends Component {
  clip: SoundClip | null = null;
  loop = false;
  /** A clip has come to its end by itself. */
  onEnded: (() => void) | null = null;
  private _volume = 1;

  get volume(): number {
    return this._volume;
  }
  set volume(volume: number) {
    this._volume = clamp(volume, 0, 1);
    playbacks.get(this)?.setVolume(this._volume);
  }

  get playing(): boolean {
    return !!playbacks.get(this)?.isRunning;
  }

  /** Goes on after a pause, and else plays from the beginning. */
  play(): void {
    const { clip } = this;
    const last = playbacks.get(this);
    if (last?.isPaused && last.clip === clip) {
      last.start();
      return;
    }
    last?.stop();
    if (!clip) return;
    const playback = new Playback(clip, this._volume, this.loop, () => this.onEnded?.());
    playbacks.set(this, playback);
    playback.start();
  }

  pause(): void {
    playbacks.get(this)?.pause();
  }

  stop(): void {
    playbacks.get(this)?.stop();
  }

  /** Plays another clip once beside the own one; it can't be stopped. */
  playOneShot(clip: SoundClip, volume = 1): void {
    new Playback(clip, this._volume * volume, false).start();
  }

  override onDestroy(): void {
    this.stop();
  }
}
