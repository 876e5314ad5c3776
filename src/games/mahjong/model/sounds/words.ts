import { convertToChinaNum } from '#framework/format/chineseNumbers';
import { setVoiceTexts } from '#framework/sound/voices';

const SUITS: Record<string, string> = { wan: '万', tiao: '条', tong: '筒' };

/** By the file's name without its numbers, and without the sex in front unless that tells two words apart. */
const WORDS: Record<string, string> = {
  chow: '吃',
  pung: '碰',
  kong: '杠',
  feng_dong: '东风',
  feng_nan: '南风',
  feng_xi: '西风',
  feng_bei: '北风',
  dongfeng: '东风',
  nanfeng: '南风',
  xifeng: '西风',
  beifeng: '北风',
  jian_zhong: '红中',
  jian_facai: '发财',
  jian_baiban: '白板',
  jian_caishen: '财神',
  M_CaiPiao: '白板',
  W_CaiPiao: '白板',
  hongzhong: '红中',
  facai: '发财',
  hu: '胡了',
  baotou: '爆头',
  caipiao: '财飘',
  '2caipiao': '双财飘',
  '3caipiao': '三财飘',
  gangkai: '杠开',
  '2gangkai': '双杠开',
  '3gangkai': '三杠开',
  '4gangkai': '四杠开',
  qidui: '七对子',
  haoqi: '豪华七对',
  '2haoqi': '双豪华七对',
  '3haoqi': '三豪华七对',
  qingqi: '清七对',
  qingqidui: '清七对',
  haoqingqi: '豪华清七对',
  '2haoqingqi': '双豪华清七对',
  '3haoqingqi': '三豪华清七对',
  gangbao: '杠爆',
  gangpiao: '杠财飘',
  piaogang: '财杠飘',
};

setVoiceTexts([
  [
    /\/Mah\/(?:[MW]_)?(wan|tiao|tong)_?(\d)[^/]*$/i,
    (suit, rank) => convertToChinaNum(Number(rank)) + SUITS[suit.toLowerCase()],
  ],
  [
    /\/Mah\/(?:hu_\d+_)?([^/]+?)(?:_?\d+)?$/,
    name => WORDS[name] ?? WORDS[name.replace(/^[MW]_/, '').toLowerCase()],
  ],
]);
