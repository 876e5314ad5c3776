import { GAME_ID_STR } from '../config/gameConfig';
import { ENUM_DIALECT_TYPE, ENUM_JOKER_TYPE } from '../tiles/Constants';
import { type Tile, WHITE_DRAGON } from '../tiles/tiles';
import * as lists from './voiceLists';
import './words';

export const MANDARIN_BUNDLE = 'remoteRes-sound-tpmjPTH';
const CHAT_ROOT = 'res/sound/QiaoPiHua/';

type Folder = [root: string, files: lists.VoiceList];

const dialectFolder = (name: string, files: lists.VoiceList): Folder => [`res/sound/${name}/Mah/`, files];

interface Voice {
  mandarin: Folder;
  /** The first folder that has a call is heard. */
  dialect: Folder[];
  phrase: string;
  emoji: string;
}

const man = (own: Folder, phrase: string): Voice => ({
  mandarin: ['Men/Mah/', lists.SoundSpeakPath],
  dialect: [own, dialectFolder('M_Public', lists.SoundDialectPulicPath)],
  phrase,
  emoji: 'm_emoji',
});
const woman = (own: Folder, phrase: string): Voice => ({
  mandarin: ['Women/Mah/', lists.SoundWoMenSpeakPath],
  dialect: [own, dialectFolder('W_Public', lists.SoundWoMenDialectPulicPath)],
  phrase,
  emoji: 'w_emoji',
});

const firstMan = dialectFolder('M_First', lists.SoundDialectPathOld);
const firstWoman = dialectFolder('W_First', lists.SoundWoMenDialectPathOld);

const { TYPE_NORMAL_MAN, TYPE_NORMAL_WOMAN } = ENUM_DIALECT_TYPE;

const voices: Partial<Record<number, Voice>> = {
  [ENUM_DIALECT_TYPE.TYPE_DIALECT_MAN]: man(firstMan, 'm_zy_talk'),
  [ENUM_DIALECT_TYPE.TYPE_DIALECT_WOMAN]: woman(firstWoman, 'w_zy_talk'),
  [TYPE_NORMAL_MAN]: man(firstMan, 'm_talk'),
  [TYPE_NORMAL_WOMAN]: woman(firstWoman, 'w_talk'),
  [ENUM_DIALECT_TYPE.TYPE_DIALECT_MAN_OLD]: man(
    dialectFolder('M_Second', lists.SoundDialectPath),
    'm_zy_talk',
  ),
  [ENUM_DIALECT_TYPE.TYPE_DIALECT_WOMAN_OLD]: woman(
    dialectFolder('W_Second', lists.SoundWoMenDialectPath),
    'w_zy_talk',
  ),
};

const voiceOf = (kind: number) => voices[kind || TYPE_NORMAL_MAN];

/** The earlier variants come a little more often. */
export const getRandomPath = (files: readonly string[] = [], random = Math.random): string =>
  files[Math.floor((10 * random()) % files.length)] ?? '';

/** The joker is called as such, and a white dragon as the tile that it stands for. */
export function spokenKey(key: number, jokerType: number, joker: Tile): number {
  const wild = jokerType === ENUM_JOKER_TYPE.TYPE_JOKER_SEL ? joker : WHITE_DRAGON;
  if (key === wild) return lists.JOKER_WORD;
  return key === WHITE_DRAGON ? wild : key;
}

/** The listener's language decides for the whole table. `name` is the file's bundle. */
export function voiceFile(speaker: number, listener: number, key: number): { path: string; name: string } {
  const inMandarin = listener === TYPE_NORMAL_MAN || listener === TYPE_NORMAL_WOMAN;
  const voice = voiceOf(speaker);
  const folders = voice && (inMandarin ? [voice.mandarin] : voice.dialect);
  const [root = '', files] = folders?.find(([, calls]) => calls[key]) ?? [];
  return { path: root + getRandomPath(files?.[key]), name: inMandarin ? MANDARIN_BUNDLE : GAME_ID_STR };
}

const chatFile = (stem: string | undefined, id: number): string => (stem ? `${CHAT_ROOT}${stem}${id}` : '');

export const phraseVoice = (speaker: number, id: number): string => chatFile(voiceOf(speaker)?.phrase, id);
export const emojiVoice = (speaker: number, id: number): string => chatFile(voiceOf(speaker)?.emoji, id);
