import { Net } from '#framework/http/net';
import { tiers } from '../../../../../practice/features/contests/online/tiers';
import { type Board, BoardType } from './replies';

const NAMES = ['快乐的小鱼儿', '淡定的老船长', '江南茶客', '追风书生', '爱笑的大姐', '西湖阿珍'];

export const sampleBoard = (changes: Partial<Board> = {}): Board => ({
  type: BoardType.month,
  lifetime: 1_000_000,
  person: { rank: 4, count: 16_900 },
  list: Array.from({ length: 100 }, (_, i) => ({
    nickname: NAMES[i % NAMES.length],
    count: 17_200 - 100 * i,
  })),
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
