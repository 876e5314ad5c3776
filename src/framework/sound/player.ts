import { Node } from '#engine';
import { AudioSource } from '#engine/audio/audioSource';
import type { SoundClip } from '#engine/audio/sounds';
import { hostBridges, type PageAudio, type PageSound } from '../bridges/hostBridges';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';

/** One sound that can be controlled. */
export interface Player {
  readonly playing: boolean;
  volume: number;
  play(): void;
  pause(): void;
  stop(): void;
}

interface Settings {
  loop: boolean;
  volume: number;
  /** The volume of everything that the desktop shell's page plays. */
  pageVolume: number;
  onEnd?: () => void;
}

/** Sounds made from records have no address, which is all that the page's library can take. */
export function makePlayer(clip: SoundClip, settings: Settings): Player {
  const library = pcFrame.PLATFORM === Platform.CEF ? hostBridges.pageAudio : null;
  if (library && typeof clip.data === 'string') return new PagePlayer(library, clip.data, settings);
  const { loop, volume, onEnd = null } = settings;
  return new Node('sound').addComponent(AudioSource, { clip, loop, volume, onEnded: onEnd });
}

class PagePlayer implements Player {
  playing = false;
  private sound: PageSound;

  constructor(
    private library: PageAudio,
    address: string,
    { loop, pageVolume, onEnd }: Settings,
  ) {
    this.sound = library.make([address]);
    this.sound.setLoop(loop);
    this.sound.onEnd(() => {
      this.playing = loop;
      onEnd?.();
    });
    this.volume = pageVolume;
  }

  set volume(volume: number) {
    this.library.setVolume(volume);
  }

  play(): void {
    this.playing = true;
    this.sound.play();
  }

  pause(): void {
    this.playing = false;
    this.sound.pause();
  }

  stop(): void {
    this.playing = false;
    this.sound.stop();
  }
}
