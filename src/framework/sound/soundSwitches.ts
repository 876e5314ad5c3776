import { StoredFields } from './storedFields';

/** What the player has chosen to hear. It lasts beyond the run, but for the master switch. */
export class SoundSwitches {
  protected settings = new StoredFields('sound', {
    musicIsOpen: true,
    effectIsOpen: true,
    musicVolume: 1,
    effectVolume: 1,
    isAllOpen: true,
    sexVoice: 0,
  });

  constructor() {
    // A table that ended in the background has left the sound off.
    this.setAllOpen(true);
  }

  protected get isMusicOn(): boolean {
    const { musicIsOpen, isAllOpen } = this.settings.now;
    return musicIsOpen && isAllOpen;
  }

  protected get isEffectsOn(): boolean {
    const { effectIsOpen, isAllOpen } = this.settings.now;
    return effectIsOpen && isAllOpen;
  }

  setMusicOpen(open: boolean): void {
    this.settings.set('musicIsOpen', open);
  }
  getMusicOpen(): boolean {
    return this.settings.get('musicIsOpen');
  }

  setEffectsOpen(open: boolean): void {
    this.settings.set('effectIsOpen', open);
  }
  getEffectsOpen(): boolean {
    return this.settings.get('effectIsOpen');
  }

  /** The master switch. */
  setAllOpen(open: boolean): void {
    this.settings.set('isAllOpen', open);
  }
  getAllOpen(): boolean {
    return this.settings.get('isAllOpen');
  }

  setSexVoice(voice: number): void {
    this.settings.set('sexVoice', voice);
  }
  getSexVoice(): number {
    return this.settings.now.sexVoice || this.settings.get('sexVoice');
  }

  getMusicVolume(): number {
    return this.settings.now.musicVolume;
  }

  getEffectsVolume(): number {
    return this.settings.now.effectVolume;
  }
}
