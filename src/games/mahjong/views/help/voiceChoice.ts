import { localStore } from '#engine';
import { UserData } from '#session/userData';
import { gameController2 } from '../../model/controllers/gameController2';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_DIALECT_TYPE as KIND } from '../../model/tiles/Constants';

export const LANGUAGE = { mandarin: 0, dialect: 1 };

/** The second voices speak only the dialect. */
export const VOICE = { woman: 0, man: 1, secondWoman: 2, secondMan: 3 };

const stored = (key: string, usual: number): number =>
  Number(localStore.getItem(`${key}${UserData.numId}`) || usual);

export const storedVoice = (): number => stored('AudioSex', VOICE.woman);
export const storedLanguage = (): number => stored('AudioLanguage', LANGUAGE.dialect);

export function storeVoice(voice: number): void {
  UserData.setAudioSex(voice);
  localStore.setItem(`AudioSex${UserData.numId}`, String(voice));
}

export function storeLanguage(language: number): void {
  UserData.setAudioLanguage(language);
  localStore.setItem(`AudioLanguage${UserData.numId}`, String(language));
}

/** By voice, then by language. */
const KINDS = [
  [KIND.TYPE_NORMAL_WOMAN, KIND.TYPE_DIALECT_WOMAN],
  [KIND.TYPE_NORMAL_MAN, KIND.TYPE_DIALECT_MAN],
];

function voiceKind(voice: number, language: number): number {
  if (voice === VOICE.secondWoman) return KIND.TYPE_DIALECT_WOMAN_OLD;
  if (voice === VOICE.secondMan) return KIND.TYPE_DIALECT_MAN_OLD;
  return KINDS[voice]?.[language] ?? KIND.TYPE_DIALECT_WOMAN;
}

/** Tells the table in which voice the player speaks, unless it knows. */
export function updateDialectType(): void {
  const seat = TableData2.getSelfSeat();
  const kind = voiceKind(storedVoice(), storedLanguage());
  if (TableData2.isFupanMode() || kind === TableData2.getDialectType(seat)) return;
  gameController2.sendDialectType(kind);
}
