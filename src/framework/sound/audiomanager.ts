import '../start/index';
import { AudioSound, dialects } from './callOuts';
import { StoredFields } from './storedFields';

/** The player's choice of the voice that calls out the plays at the card table. */
export class Audiomanager {
  static new(): Audiomanager {
    return new Audiomanager();
  }

  private settings = new StoredFields('audio', { femaleTone: true, dubType: 0, enable: true });

  setDubs(dialect: number): void {
    this.settings.set('dubType', dialect);
  }
  getDubs(): number {
    return this.settings.get('dubType');
  }

  setTones(female: boolean): void {
    this.settings.set('femaleTone', female);
  }
  getTones(): boolean {
    return this.settings.get('femaleTone');
  }

  setAudioEnable(enable: boolean): void {
    this.settings.set('enable', enable);
  }
  getAudioEnable(): boolean {
    return this.settings.get('enable');
  }

  getDubName(dialect: number): string | undefined {
    return dialects[dialect];
  }

  getSexName(): 'Women' | 'Man' {
    return this.getTones() ? 'Women' : 'Man';
  }

  getAudioSound(key: string): string {
    return AudioSound[key] ?? '';
  }
}

export const audiomanager = Audiomanager.new();
