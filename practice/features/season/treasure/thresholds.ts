import { TASK_STATUS } from '#lobby/features/season/treasure/define';
import type { Threshold } from '#lobby/features/season/treasure/records';
import type { Player } from '../../../gateway/Player';
import { numericEntries } from '../../../numericEntries';
import { huntOf, type Outcome } from './hunt';

const { NO, AVAILABLE, RECEIVED } = TASK_STATUS;

const TOKENS_BY_DRAWS = { 10: 20, 30: 50, 50: 80, 100: 150, 200: 300 };

export function thresholdsOf(player: Player): Threshold[] {
  const { draws, claimed } = huntOf(player);
  const statusAt = (num: number) => (claimed.includes(num) ? RECEIVED : draws >= num ? AVAILABLE : NO);
  return numericEntries(TOKENS_BY_DRAWS).map(([num, token]) => ({ num, token, status: statusAt(num) }));
}

export function claimThreshold(player: Player, num: number): Outcome {
  const threshold = thresholdsOf(player).find(one => one.num === num);
  if (!threshold) return '奖励不存在';
  if (threshold.status !== AVAILABLE) return threshold.status === RECEIVED ? '奖励已领取' : '抽奖次数不足';
  const hunt = huntOf(player);
  hunt.claimed.push(num);
  hunt.tokens += threshold.token;
  return { token_num: hunt.tokens, token: threshold.token };
}
