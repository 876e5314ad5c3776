import { EndType } from '../../model/gameDefine';

const WORDS: Readonly<Record<number, string | undefined>> = {
  [EndType.EndType_DanKou]: '单扣',
  [EndType.EndType_PingKou]: '平扣',
  [EndType.EndType_ChaoDi]: '抄底',
  [EndType.EndType_TaoPao]: '逃跑',
};

export const endWord = (endType: number): string => WORDS[endType] ?? '双扣';

/** The hand was not played out, so it has no places. */
export const isCutShort = (endType: number): boolean =>
  endType === EndType.EndType_ChaoDi || endType === EndType.EndType_TaoPao;

export const signed = (amount: number): string => (amount < 0 ? String(amount) : `+${amount}`);
