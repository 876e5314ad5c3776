import { boxRoomCode, type RoomRule } from '../../model/table/room';

type Rule = Partial<RoomRule>;
type Words = Record<number, string>;

const ROUNDS: Words = { 4: '4局', 8: '8局', 16: '16局' };
const SCORES: Words = { 40: '40片', 50: '50片', 60: '60片' };
const JOKERS: Words = { 0: '白板财神', 1: '翻财神' };
const BANKERS: Words = { 1: '平庄起', 2: '笃二老庄', 3: '笃三老庄' };
const WINS: Words = { 1: '自摸胡', 0: '庄闲放铳(庄3)' };
const TRUSTS: Words = { 0: '不可托管', 1: '可托管' };

const wordFor = (words: Words, value = -1): string[] => (words[value] ? [words[value]] : []);

const jokerWord = (rule: Rule): string => JOKERS[rule.nJokerType ?? 0] ?? JOKERS[0];

const extras = (rule: Rule): string[] => [
  ...wordFor({ 1: '三摊承包' }, rule.nChiSanTan),
  ...wordFor({ 0: '碰算摊' }, rule.nPungBuSuanTan),
  ...wordFor({ 1: '有财必拷响' }, rule.nCaiKaoXiang),
];

/** A room's rules under their headings. A heading with nothing to say is left out. */
export const ruleGroups = (rule: Rule): { title: string; words: string[] }[] =>
  Object.entries({
    局数: [...wordFor(ROUNDS, rule.nRound), ...wordFor(SCORES, rule.nInitScore)],
    财神: wordFor(JOKERS, rule.nJokerType),
    庄家: wordFor(BANKERS, rule.nBankFrom),
    胡法: wordFor(WINS, rule.nHuType),
    玩法: extras(rule),
    托管: wordFor(TRUSTS, rule.nTrust),
  }).flatMap(([title, words]) => (words.length ? { title, words } : []));

/** What the player sends to the friends whom he invites. */
export function invitation(rule: Rule): string {
  const words = [
    rule.nInitScore ? `${rule.nInitScore}片` : `${rule.nRound}局`,
    jokerWord(rule),
    ...wordFor(BANKERS, rule.nBankFrom),
    ...extras(rule),
    TRUSTS[Number(rule.nTrust === 1)],
  ];
  return `房间号：${boxRoomCode(rule)}，玩法：${words.join('、')}`;
}

/** The rules in one line, for the start of a hand; empty until they have come. */
export function ruleTip(rule: Rule): string {
  if (rule.nJokerType === undefined) return '';
  return [
    jokerWord(rule),
    ...wordFor(BANKERS, rule.nBankFrom),
    rule.nChiSanTan === 1 ? '三摊承包' : '无承包',
    ...wordFor({ ...WINS, 0: '庄闲放铳' }, rule.nHuType),
  ].join('、');
}
