import { AwardStatus, type LevelAwards, type PassPage, Privilege, RewardId } from './records';

export interface Reward {
  propid: number;
  propnum: number;
}

const { cardFace, headFrame, instantGold, doubleCard, noLoseCard, diamonds, gold } = RewardId;

/** Every list and text names rewards in this order, and leaves out what is not in it. */
export const DISPLAY_ORDER: readonly number[] = [cardFace, headFrame, doubleCard, noLoseCard, diamonds, gold];
export const OVERVIEW_ORDER = [cardFace, headFrame, instantGold, doubleCard, noLoseCard, diamonds, gold];

/** Of these the count is days. */
export const isTimed = (propid: number): boolean => propid === cardFace || propid === headFrame;

export const baseOf = ({ base }: LevelAwards): Reward[] => (base ? [base] : []);

export const premiumOf = ({ premium }: LevelAwards): Reward[] =>
  premium
    ? [
        { propid: premium.propid1, propnum: premium.propnum1 },
        { propid: premium.propid2, propnum: premium.propnum2 },
      ]
    : [];

export const bothOf = (level: LevelAwards): Reward[] => [...baseOf(level), ...premiumOf(level)];

/** The levels from one to another, both included; all of them unless told. */
export const levelsOf = ({ awards }: PassPage, from = 0, to = Number.POSITIVE_INFINITY): LevelAwards[] =>
  Object.entries(awards).flatMap(([key, level]) =>
    level && Number(key) >= from && Number(key) <= to ? level : [],
  );

/** One entry for each kind that there is some of. */
export const tally = (rewards: readonly Reward[], order = DISPLAY_ORDER): Reward[] =>
  order
    .map(propid => ({
      propid,
      propnum: rewards.reduce((sum, one) => (one.propid === propid ? sum + one.propnum : sum), 0),
    }))
    .filter(({ propnum }) => propnum > 0);

/** What so many further levels bring this player. */
export const rewardsAhead = (page: PassPage, levels: number): Reward[] =>
  tally(
    levelsOf(page, page.user_lv + 1, page.user_lv + levels).flatMap(
      page.privilege === Privilege.none ? baseOf : bothOf,
    ),
  );

/** What a pass would add to the levels that he has reached. */
export const getLvAward = (page: PassPage): Reward[] =>
  tally(levelsOf(page, 0, page.user_lv).flatMap(premiumOf));

export const hasClaimable = (page: PassPage): boolean =>
  levelsOf(page).some(
    ({ base, premium }) =>
      (base?.status === AwardStatus.claimable && base.type !== '') ||
      premium?.status === AwardStatus.claimable,
  );
