import type { DataAsset } from '../assets/asset';
import { type AddressRow, ByAddress } from '../assets/byAddress';
import { type Effect, effectSeconds } from './effect';
import type { VoiceLine } from './speech';
import { type Tune, tuneSeconds } from './tune';

/** The record from which a sound without a file is made. */
export type MadeSound = Effect | Tune | VoiceLine;

/** What a clip holds: such a record, or the address of a file. */
export type SoundData = string | MadeSound;

export type SoundClip = DataAsset<SoundData>;

const declared = new ByAddress<MadeSound>();

/** For a sound that nobody has told anything about. */
const note: Effect = { loud: 0.35, tones: [{ voice: 'bell', pitch: 1174.7, seconds: 0.5 }] };

/** Tells how sounds without a file are made. What others have told stays. */
export function setSounds(rows: AddressRow<MadeSound>[]): void {
  declared.add(rows);
}

export const soundFor = (bundle: string, path: string): MadeSound => declared.find(bundle, path) ?? note;

/** Known before anything is made; a file tells its length only once it has been read. */
export function secondsOf(data: SoundData): number {
  if (typeof data === 'string') return 1;
  if ('tones' in data) return effectSeconds(data);
  if ('parts' in data) return tuneSeconds(data);
  return 0.4 + 0.22 * data.say.length;
}
