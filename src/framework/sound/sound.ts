import '../start/index';
import { AudioSource } from '#engine/audio/audioSource';
import type { SoundClip } from '#engine/audio/sounds';
import { ClipNames, loadByPath } from './clips';
import { makePlayer, type Player } from './player';
import { SoundSwitches } from './soundSwitches';

interface Track {
  url: string;
  loop: boolean;
  /** The bundle that the caller named. */
  path?: string;
}

/** Background music and effects, under the switches and volumes that the player has set. */
export class Sound extends SoundSwitches {
  static new(): Sound {
    return new Sound();
  }

  /** The player that last played an effect, by the effect's path. */
  myEffectsClicp = new Map<string, Player>();
  curBundleName?: string;

  private music: Player | null = null;
  /** The latest music asked for, also while music is off. */
  private _curMusicObj: Track | null = null;
  private isMusicStopped = false;
  /** By path, what an effect needs to start. A stop takes it from the clips that are still on their way. */
  private permits = new Map<string, object>();
  private names = new ClipNames(['42038/sound', '42092/sound', 'tpmj/sound']);

  playMusic(url: string, loop = true, path?: string, onEnd?: () => void): void {
    const track = { url, loop, path };
    this._curMusicObj = track;
    if (!this.isMusicOn) return;
    this.isMusicStopped = false;
    this.withClip(url, path, clip => {
      if (track === this._curMusicObj) this.changeMusic(clip, loop, onEnd);
    });
  }

  private changeMusic(clip: SoundClip, loop: boolean, onEnd?: () => void): void {
    this.music?.stop();
    // All music loops, so one player serves every track.
    if (this.music instanceof AudioSource) this.music.clip = clip;
    else this.music = this.makePlayer(clip, this.settings.now.musicVolume, loop, onEnd);
    // What was stopped on its way waits for `resumeMusic`.
    if (this.isMusicOn && !this.isMusicStopped) this.music.play();
  }

  stopMusic(): void {
    if (!this.isMusicOn) return;
    this.isMusicStopped = true;
    this.music?.stop();
  }

  pauseMusic(): void {
    if (this.isMusicOn) this.music?.pause();
  }

  resumeMusic(): void {
    if (!this.isMusicOn) return;
    this.isMusicStopped = false;
    this.music?.play();
  }

  isMusicPlaying(): boolean {
    return this.isMusicOn && !!this.music?.playing;
  }

  /** Wakes music that a browser has silenced. */
  _fix(): void {
    const volume = this.getMusicVolume();
    this.setMusicVolume(0);
    this.pauseMusic();
    this.resumeMusic();
    this.setMusicVolume(volume);
  }

  playEffect(path: string, loop = false, bundle?: string, onEnd?: () => void): void {
    this.withEffect(path, bundle, clip => {
      const player = this.makePlayer(clip, this.settings.now.effectVolume, loop, onEnd);
      this.myEffectsClicp.set(path, player);
      player.play();
    });
  }

  /** Nobody can stop this one, so it never loops. */
  playEffectShot(path: string, _loop = false, bundle?: string): void {
    this.withEffect(path, bundle, clip =>
      this.makePlayer(clip, this.settings.now.effectVolume, false).play(),
    );
  }

  playEffects(paths: string | string[]): void {
    for (const path of [paths].flat()) this.playEffect(path);
  }

  stopEffect(path: string): void {
    if (!this.isEffectsOn) return;
    this.permits.delete(path);
    this.myEffectsClicp.get(path)?.stop();
  }

  /** The one operation that works with the master switch off. */
  pauseEffect(path: string): void {
    if (this.settings.now.effectIsOpen) this.myEffectsClicp.get(path)?.pause();
  }

  resumeEffect(path: string): void {
    if (this.isEffectsOn) this.myEffectsClicp.get(path)?.play();
  }

  stopAllEffects(): void {
    if (!this.isEffectsOn) return;
    this.permits.clear();
    for (const player of this.myEffectsClicp.values()) player.stop();
  }

  pauseAllEffects(): void {
    if (this.isEffectsOn) for (const player of this.myEffectsClicp.values()) player.pause();
  }

  resumeAllEffects(): void {
    if (this.isEffectsOn) for (const player of this.myEffectsClicp.values()) player.play();
  }

  private withEffect(path: string, bundle: string | undefined, play: (clip: SoundClip) => void): void {
    if (!this.isEffectsOn || !path) return;
    const permit = this.permits.get(path) ?? {};
    this.permits.set(path, permit);
    this.withClip(path, bundle, clip => {
      if (permit === this.permits.get(path) && this.isEffectsOn) play(clip);
    });
  }

  /** Turning music off takes music that can be stopped, turning it on takes a track to play. */
  switchMusic(): void {
    const track = this._curMusicObj;
    if (this.getMusicOpen()) {
      if (!this.music) return;
      this.stopMusic();
      this.setMusicOpen(false);
    } else if (track && !this.music?.playing) {
      this.setMusicOpen(true);
      this.playMusic(track.url, track.loop, track.path);
    }
  }

  switchSound(): void {
    this.setEffectsOpen(!this.settings.now.effectIsOpen);
  }

  setMusicVolume(volume: number): void {
    if (!this.isMusicOn) return;
    this.settings.write('musicVolume', volume);
    if (this.music) this.music.volume = volume;
  }

  /** Effects that are playing keep their volume unless `apply` is set. */
  setEffectsVolume(volume: number, apply = false): void {
    if (!this.isEffectsOn) return;
    this.settings.write('effectVolume', volume);
    if (apply) for (const player of this.myEffectsClicp.values()) player.volume = volume;
  }

  setSoundVolume(volume: number): void {
    Object.assign(this.settings.now, { musicVolume: volume, effectVolume: volume });
    this.setMusicVolume(volume);
    this.setEffectsVolume(volume);
  }

  /** The bundle of clips whose caller names none; without a name that of the lobby. */
  setSoundBundleName(name?: string): void {
    this.curBundleName = name;
  }

  setSoundDir(folders: string | string[]): void {
    this.names.folders = [folders].flat();
  }

  loadByPath(path: string, bundle?: string): Promise<SoundClip> {
    return loadByPath(path, bundle);
  }

  /** A clip by the last part of its path; nothing when no sound folder has it. */
  async load(name: string, bundle?: string): Promise<SoundClip | undefined> {
    const path = this.names.find(name);
    return path === undefined ? undefined : loadByPath(path, bundle);
  }

  /** Loads clips of the built-in resources. The answer tells of the first that is done. */
  preLoad(paths: string[]): Promise<{ clip: SoundClip; idx: number; total: number }> {
    const total = paths.length;
    return Promise.race(
      paths.map(async (path, idx) => ({ clip: await loadByPath(path, 'loading'), idx, total })),
    );
  }

  private withClip(path: string, bundle: string | undefined, use: (clip: SoundClip) => void): void {
    // A clip that can't be loaded is not heard; nobody waits for it.
    loadByPath(path, bundle || this.curBundleName || 'hall').then(use, () => {});
  }

  private makePlayer(clip: SoundClip, volume: number, loop: boolean, onEnd?: () => void): Player {
    return makePlayer(clip, { loop, volume, onEnd, pageVolume: this.settings.now.musicVolume });
  }
}

export const sound = Sound.new();
