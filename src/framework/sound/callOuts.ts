import { convertToChinaNum } from '../format/chineseNumbers';
import { setVoiceTexts } from './voices';

/** Dialects of the call-outs by their number in the settings. */
export const dialects = ['PTH', 'HZH', 'WZH', 'JHH', 'QZH', 'LSH'];

const clip = (name: string): string => `res/sound/Dialect/%s/%s/${name}`;

/** Clips that call out a play at the card table. The gaps take the dialect, the voice and a number. */
export const AudioSound: Record<string, string> = {
  PLAY_1_ZHANG: clip('dan_%d'),
  PLAY_2_ZHANG: clip('er_%d'),
  PLAY_3_ZHANG: clip('san_%d'),
  PLAY_4_ZHANG: clip('si_%d'),
  PLAY_5_ZHANG: clip('wu_%d'),
  PLAY_6_ZHANG: clip('liu_%d'),
  PLAY_7_ZHANG: clip('qi_%d'),
  PLAY_8_ZHANG: clip('ba_%d'),
  PLAY_9_ZHANG: clip('jiu_%d'),
  PLAY_10_ZHANG: clip('shi_%d'),
  PLAY_11_ZHANG: clip('shiyi_%d'),
  PLAY_12_ZHANG: clip('shier_%d'),
  PLAY_LIANZHA: clip('lianzha_%d'),
  PLAY_TIANWANG: clip('tianwangzha'),
  PLAY_SANWANG: clip('sanwangzha'),
  PLAY_LIANDUI: clip('liandui'),
  PLAY_SANSHUN: clip('sanshun'),
  PLAY_SHUNZI: clip('shunzi'),
  PLAY_BUYAO: clip('buyao_%d'),
};

/** By the number of cards that are alike. */
const GROUPS = ['', 'dan', 'er', 'san', 'si', 'wu', 'liu', 'qi', 'ba', 'jiu', 'shi', 'shiyi', 'shier'];
const RANKS = ['', '', '', ...'三四五六七八九十JQKA二', '小王', '大王'];
const RUNS: Record<string, string> = {
  buyao: '不要',
  shunzi: '顺子',
  liandui: '连对',
  sanshun: '三连张',
  sanwangzha: '三王炸',
  tianwangzha: '天王炸',
};

const counted = (cards: number): string =>
  cards === 1 ? '' : cards === 2 ? '对' : `${convertToChinaNum(cards)}个`;

function wordsOf(name: string, number: number): string | undefined {
  // The shortest call also serves two bombs in a row.
  if (name === 'lianzha') return number > 3 ? `${convertToChinaNum(number)}连炸` : '连炸';
  const cards = GROUPS.indexOf(name);
  return cards > 0 ? counted(cards) + RANKS[number] : RUNS[name];
}

setVoiceTexts([[/\/Dialect\/.*\/([a-z]+)(?:_(\d+))?$/, (name, number) => wordsOf(name, Number(number))]]);
