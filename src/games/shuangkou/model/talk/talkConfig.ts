import {
  type Emotion,
  freeEmotionsFrom,
  mascotPhrasesFrom,
  phrasesFrom,
  withId,
  ZW_TALK_EMOTION_XIAOLAN,
} from '#games/common/model/talk/talkSets';
import * as texts from './phrases';

const DESKTOP_START = 200;
const ZW_NUM_SPEAK_NEW_START = 300;
const ZW_NUM_SPEAK_EMOTION_START = 400;

/** The desktop client, whose numbering travels, has its phrases in blocks of 18 that begin at every hundred. */
const BLOCK = 18;

const phraseList = (hot: string[], teasing: string[]) => [
  ...phrasesFrom(ZW_NUM_SPEAK_NEW_START, texts.NEWER_PHRASES),
  ...phrasesFrom(1, [...hot, ...teasing]),
];

const ZW_TALK_TEXT = phraseList(texts.ZW_TEXT_QIAO_PI_HUA_HOT, texts.ZW_TEXT_QIAO_PI_HUA_TIAOKAN);
const ZW_TALK_TEXT_MW = phraseList(texts.ZW_TEXT_QIAO_PI_HUA_HOT_MW, texts.ZW_TEXT_QIAO_PI_HUA_TIAOKAN_MW);
const ZW_TALK_TEXT_XIAOLAN = mascotPhrasesFrom(320);
const ZW_TALK_EMOTION = freeEmotionsFrom(
  ZW_NUM_SPEAK_EMOTION_START,
  'ouhuo tanqi zhadan tuxue deyi jinya dabing yiwen piezui shuai doge fennu tuosai koubi'
    .split(' ')
    .map(name => `effect_bq_${name}0`),
);
const desktopPhrases = phrasesFrom(DESKTOP_START, texts.DESKTOP_PHRASES);

export const talkConfig = {
  ZW_NUM_SPEAK_EMOTION_START,
  ZW_TALK_TEXT,
  /** For the classic rules. */
  ZW_TALK_TEXT_MW,
  ZW_TALK_TEXT_XIAOLAN,
  ZW_TALK_EMOTION,

  Mobile2PCIndex: (id: number): number =>
    id >= ZW_NUM_SPEAK_NEW_START ? id : Math.floor((id - 1) / BLOCK) * 100 + ((id - 1) % BLOCK),

  PC2MobileIndex(index: number): number | undefined {
    if (index >= DESKTOP_START) return index;
    const slot = index % 100;
    return index >= 0 && slot < BLOCK ? Math.floor(index / 100) * BLOCK + slot + 1 : undefined;
  },

  getMsgText: (id: number, classic = false): string =>
    withId(id, classic ? ZW_TALK_TEXT_MW : ZW_TALK_TEXT, ZW_TALK_TEXT_XIAOLAN, desktopPhrases)?.txt ?? '',

  /** Only the mascot's lines are spoken. */
  getMsgTextSound: (id: number): string => withId(id, ZW_TALK_TEXT_XIAOLAN)?.soundPath ?? '',

  getMsgEmoji: (id: number): Emotion | undefined => withId(id, ZW_TALK_EMOTION, ZW_TALK_EMOTION_XIAOLAN),
};
