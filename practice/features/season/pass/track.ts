import { FOR_EVER } from '#lobby/base/props/catalogue/prop';
import { RewardId, TOP_LEVEL } from '#lobby/features/season/pass/records';
import type { Reward } from '#lobby/features/season/pass/rewards';

/** What is claimed at once. */
export interface Award {
  awardid: number;
  level: number;
  isPremium: boolean;
  rewards: Reward[];
}

const { cardFace, headFrame, doubleCard, noLoseCard, diamonds, gold } = RewardId;

const some = (propid: number, propnum: number): Reward => ({ propid, propnum });

/** Rewards grow with every ten levels. */
const stageOf = (level: number): number => Math.ceil(level / 10);

function baseAt(level: number): Reward {
  const stage = stageOf(level);
  if (level % 10 === 0) return some(diamonds, 10 * stage);
  const turns = [
    some(noLoseCard, 1),
    some(gold, 2000 * stage),
    some(diamonds, 3 * stage),
    some(doubleCard, 1),
  ];
  return turns[level % 5] ?? some(gold, 3000 * stage);
}

function premiumAt(level: number): Reward[] {
  const stage = stageOf(level);
  if (level === TOP_LEVEL) return [some(cardFace, FOR_EVER), some(headFrame, FOR_EVER)];
  if (level % 10 === 0) return [some(stage % 2 ? headFrame : cardFace, 30), some(gold, 100_000 * stage)];
  const seconds = [some(doubleCard, stage), some(diamonds, 10 * stage), some(noLoseCard, stage)];
  const second = seconds[level % 4];
  return second ? [some(gold, 10_000 * (stage + 1)), second] : [some(gold, 20_000 * (stage + 1))];
}

/** The two awards of each level, from level 1 on. */
export const track = Array.from({ length: TOP_LEVEL }, (_, i): { base: Award; premium: Award } => {
  const level = i + 1;
  return {
    base: { awardid: 2 * level - 1, level, isPremium: false, rewards: [baseAt(level)] },
    premium: { awardid: 2 * level, level, isPremium: true, rewards: premiumAt(level) },
  };
});

export const allAwards: readonly Award[] = track.flatMap(({ base, premium }) => [base, premium]);
