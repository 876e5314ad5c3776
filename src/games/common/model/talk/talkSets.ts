export interface Phrase {
  id: number;
  txt: string;
  /** The voice's file; empty for a phrase that has none of its own. */
  soundPath: string;
}

export interface Emotion {
  id: number;
  /** The name of its picture. */
  txt: string;
  /** The name of its animation. */
  spine: string;
}

export const ZW_PATH_EMOTION = 'hall:res/texture/table/talk/';
export const ZW_PATH_SOUND = 'res/sound/tips/';

export const MASCOT_LINES = [
  '小岚祝你把把好牌',
  '喝杯龙井慢慢想',
  '西湖的荷花都开啦',
  '断桥边等你出牌哦',
  '哇，你也太厉害啦',
  '别灰心，好运在路上',
  '手下留情好不好嘛',
  '和你玩牌真开心',
];

export const phrasesFrom = (firstId: number, texts: readonly string[]): Phrase[] =>
  texts.map((txt, i) => ({ id: firstId + i, txt, soundPath: '' }));

/** The games number her lines differently. */
export const mascotPhrasesFrom = (firstId: number): Phrase[] =>
  MASCOT_LINES.map((txt, i) => ({ id: firstId + i, txt, soundPath: `sk_Line_qph_0${i + 1}` }));

const emotions = (picture: string, firstId: number, spines: readonly string[]): Emotion[] =>
  spines.map((spine, i) => ({ id: firstId + i, txt: `${picture}${i + 1}`, spine }));

/** The games share the pictures, but not the names of the animations. */
export const freeEmotionsFrom = (firstId: number, spines: readonly string[]): Emotion[] =>
  emotions('btn_bq_moren', firstId, spines);

export const ZW_TALK_EMOTION_XIAOLAN = emotions(
  'btn_bq_xn',
  420,
  'yxhc sq jdht tl wzx yw an kl wy kx dk bs'.split(' ').map(name => `Xnbq_${name}`),
);

export const withId = <Entry extends { id: number }>(id: number, ...sets: Entry[][]): Entry | undefined =>
  sets.flat().find(entry => entry.id === id);
