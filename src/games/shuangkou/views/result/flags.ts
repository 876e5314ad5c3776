import { ResultFlag } from '../../model/table/hand';
import { TableData } from '../../model/table/TableData';

/** What is remarkable about a seat's result, with the flag's caption. */
export const FLAG_WORDS = {
  floor: '破产',
  cap: '封顶',
  penalty: '托管',
  sweep: '抄底',
  escape: '逃跑',
} as const;

export type ResultFlagKind = keyof typeof FLAG_WORDS;

/** Why a local seat has not got or paid what the hand was worth. */
export function resultMark(seat: number): ResultFlagKind | undefined {
  if (TableData.getTrustChastise(seat) === 1) return 'penalty';
  if (TableData.getResultFlag(seat) === ResultFlag.wonBigWithSmall) return 'cap';
  if (TableData.getResultFlag(seat) === ResultFlag.outOfGold) return 'floor';
}
