import type { DataAsset } from '../assets/asset';
import { type Effect, effectFor, effectSeconds } from './effects';
import { type Tune, tuneSeconds, tunes } from './tunes';
import { type VoiceLine, voiceLineFor } from './voiceLines';

/** What a clip holds: the address of a file, or the record from which the sound is made. */
export type SoundData = string | Effect | Tune | VoiceLine;

export type SoundClip = DataAsset<SoundData>;

/** The sound of a path that has no file. */
export function soundFor(bundle: string, path: string): SoundData {
  const name = path.slice(path.lastIndexOf('/') + 1).toLowerCase();
  const voice = voiceLineFor(bundle, path);
  if (voice) return voice;
  if (/^bg$|bgm|music/.test(name)) {
    return /game/.test(name) ? tunes.table : /scene/.test(name) ? tunes.pavilion : tunes.lake;
  }
  return effectFor(name);
}

/** Known before anything is made; a file tells its length only once it has been read. */
export function secondsOf(data: SoundData): number {
  if (typeof data === 'string') return 1;
  if ('tones' in data) return effectSeconds(data);
  if ('parts' in data) return tuneSeconds(data);
  return 0.4 + 0.22 * data.say.length;
}
