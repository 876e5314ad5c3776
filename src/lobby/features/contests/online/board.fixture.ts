import { Net } from '#framework/http/net';
import { rivals } from '../../../../../practice/features/contests/common/rivals';
import { tiers } from '../../../../../practice/features/contests/online/tiers';
import { type Board, BoardType } from './replies';

export const sampleBoard = (changes: Partial<Board> = {}): Board => ({
  type: BoardType.month,
  lifetime: 1_000_000,
  person: { rank: 4, count: 16_900 },
  list: rivals({ start: 10_000, win: 100, last: 6000, seed: 3 })
    .slice(0, 100)
    .map(({ nickname, score }) => ({ nickname, count: score })),
  awards: tiers[changes.type ?? BoardType.month],
  ...changes,
});

/** Stands in for the service, with the data of its pages. Gives what puts the real one back. */
export function answerWith(pages: Record<string, object>): () => void {
  const { getByAllUrl } = Net.ajax;
  Net.ajax.getByAllUrl = (address, _, answer) => {
    const data = pages[address.split('/').at(-1)!];
    setTimeout(() => answer?.(null, { code: data ? 0 : 1, data }));
  };
  return () => Object.assign(Net.ajax, { getByAllUrl });
}
