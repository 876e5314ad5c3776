import { type AddressRow, ByAddress } from '../assets/byAddress';

/** Words that the browser speaks in place of a recorded voice. Without text it is only a call. */
export interface VoiceLine {
  say: string;
  woman: boolean;
}

const FOLDERS = /\/(Dialect|QiaoPiHua|tips|3dModel)\/|(^|\/)(Men|Women|Man)\//;
/** Folders and file names of the men's voices; everybody else is a woman. */
const MEN = /(^|\/)(Men|Man)\/|(^|\/)[Mm]_/;

const ranks = '0 1 2 三 四 五 六 七 八 九 十 J Q K A 二 小王 大王'.split(' ');
const counts = '零 一 二 三 四 五 六 七 八 九 十 十一 十二'.split(' ');
const groups = '0 dan er san si wu liu qi ba jiu shi shiyi shier'.split(' ');

/** Calls whose words follow from the number in their name. */
const numbered: [pattern: RegExp, say: (number: number, name: string) => string][] = [
  [/^lianzha_(\d)/, n => `${counts[n]}连炸`],
  [/^(?:[MW]_)?wan_?(\d)/i, n => `${counts[n]}万`],
  [/^(?:[MW]_)?tiao_?(\d)/i, n => `${counts[n]}条`],
  [/^(?:[MW]_)?tong_?(\d)/i, n => `${counts[n]}筒`],
  [/^[a-z]+_(\d+)$/, (rank, name) => groupCall(groups.indexOf(name.split('_')[0]), rank)],
];

function groupCall(cards: number, rank: number): string {
  if (cards < 1 || rank < 3 || !ranks[rank]) return '';
  return cards === 1 ? ranks[rank] : cards === 2 ? `对${ranks[rank]}` : `${counts[cards]}个${ranks[rank]}`;
}

/** Names without the sex in front, the running number of a winning hand and the number of the variant. */
const named: Record<string, string> = {
  buyao: '不要',
  shunzi: '顺子',
  liandui: '连对',
  sanshun: '三顺',
  sanwangzha: '三王炸',
  tianwangzha: '天王炸',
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

const declared = new ByAddress<string>();

/** Tells the words of voices that the calls above do not cover, such as the table chat's. What others have told stays. */
export function setVoiceTexts(rows: AddressRow<string>[]): void {
  declared.add(rows);
}

/** The voice that a path stands for; nothing for other sounds. */
export function voiceLineFor(bundle: string, path: string): VoiceLine | null {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const say = declared.find(bundle, path) || callOf(name);
  return say || FOLDERS.test(path) ? { say, woman: !MEN.test(path) } : null;
}

function callOf(name: string): string {
  for (const [pattern, say] of numbered) {
    const number = pattern.exec(name)?.[1];
    const words = number && say(Number(number), name);
    if (words) return words;
  }
  const plain = name.replace(/^hu_\d+_/, '').replace(/_?\d+$/, '');
  return named[plain] ?? named[plain.replace(/^[MW]_/, '').toLowerCase()] ?? '';
}
