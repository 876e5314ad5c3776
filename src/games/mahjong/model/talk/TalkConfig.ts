import {
  type Emotion,
  freeEmotionsFrom,
  mascotPhrasesFrom,
  phrasesFrom,
  withId,
  ZW_TALK_EMOTION_XIAOLAN,
} from '#games/common/model/talk/talkSets';

const ZW_TALK_TEXT = phrasesFrom(1, [
  '大家好，一道搓两圈',
  '快点儿嘛，茶都凉掉嘞',
  '覅急覅急，让我想一想',
  '今朝手气木佬佬好',
  '格副牌打得真当漂亮',
  '财神财神，快到我屋里来',
  '上家，给我吃一口嘛',
  '哎哟，格张牌打错嘞',
  '听了半天，就是摸不着',
  '风水轮流转，下把看我的',
  '覅走覅走，再耍子一歇',
  '辰光不早，我先走一步',
]);
const ZW_TALK_TEXT_XIAOLAN = mascotPhrasesFrom(20);
const ZW_TALK_EMOTION = freeEmotionsFrom(
  1,
  Array.from({ length: 12 }, (_, i) => `Bq_majianzi${String(i + 1).padStart(2, '0')}`),
);

/** What the sender calls out with a free emoji; the others are silent. */
const EMOJI_CALLS: Record<number, string> = {
  1: '哦豁',
  2: '唉',
  3: '看招',
  4: '吃不消嘞',
  7: '收到',
  8: '啥情况',
  9: '好委屈',
  10: '真倒霉',
  12: '气死我嘞',
};

/** Phrases and emoji both count from 1: the message tells which is meant. */
export const TalkConfig = {
  ZW_TALK_TEXT,
  ZW_TALK_TEXT_XIAOLAN,
  ZW_TALK_EMOTION,

  getMsgText: (id: number): string => withId(id, ZW_TALK_TEXT, ZW_TALK_TEXT_XIAOLAN)?.txt ?? '',
  /** Only the mascot's lines have a file of their own; the others are spoken in the sender's voice. */
  getMsgTextSound: (id: number): string => withId(id, ZW_TALK_TEXT_XIAOLAN)?.soundPath ?? '',
  getMsgEmoji: (id: number): Emotion | undefined => withId(id, ZW_TALK_EMOTION, ZW_TALK_EMOTION_XIAOLAN),
  getMsgEmojiSound: (id: number): string => EMOJI_CALLS[id] ?? '',
};
