import { CardPower } from './cardCode';

/** Which jokers are wild. */
export const ENUM_GAME_MODE = {
  /** None. */
  ZW_GAME_STEP_MWSK: 0,
  /** The big one. */
  ZW_GAME_STEP_SVSK: 1,
  /** Both. */
  ZW_GAME_STEP_VQSK: 3,
} as const;

/** How bombs may form a run. */
const ENUM_GAME_CONTINUEBOOM = {
  CONTINUEBOOM_NONE: 0,
  /** They may differ in size. */
  CONTINUEBOOM_NORMAL: 1,
  /** All groups of a run are of one size. */
  CONTINUEBOOM_STRICT: 3,
  CONTINUEBOOM_NO: 4,
} as const;

/** What decides which cards are a play, and which play beats which. The names are the wire's. */
export interface CardRules {
  /** One of `ENUM_GAME_MODE`. */
  nGameMode: number;
  /** 1: four jokers beat everything. */
  nTWZ: number;
  /** Not 0: two bombs are never a run. */
  n6JunksLimit: number;
  /** 1: bombs may form a run even where no joker is wild. */
  nSarvoLianZha: number;
  /** The bombs of a run may differ in size. */
  bLianZhaBuDai: boolean;
}

const { ZW_GAME_STEP_MWSK, ZW_GAME_STEP_SVSK, ZW_GAME_STEP_VQSK } = ENUM_GAME_MODE;
const { CONTINUEBOOM_NORMAL, CONTINUEBOOM_STRICT, CONTINUEBOOM_NO } = ENUM_GAME_CONTINUEBOOM;

/** A mode with no special switch. */
export const usualRules = (nGameMode: number): CardRules => ({
  nGameMode,
  nTWZ: 0,
  n6JunksLimit: 0,
  nSarvoLianZha: 0,
  bLianZhaBuDai: true,
});

/** How many kinds of jokers are wild. */
export const isCanBaiDa = ({ nGameMode }: Pick<CardRules, 'nGameMode'>): number =>
  nGameMode === ZW_GAME_STEP_VQSK ? 2 : nGameMode === ZW_GAME_STEP_SVSK ? 1 : 0;

/** Ranks from this one up are wild. */
export const firstWild = (rules: Pick<CardRules, 'nGameMode'>): number =>
  CardPower.CP_COUNT - isCanBaiDa(rules);

/** Whether bombs may form a run. */
export const isCanContinueBoom = (rules: CardRules): boolean =>
  rules.nGameMode !== ZW_GAME_STEP_MWSK || rules.nSarvoLianZha === 1;

/** One of `ENUM_GAME_CONTINUEBOOM`. */
function isCanContinueBoomStrictEx(rules: CardRules): number {
  if (!isCanContinueBoom(rules)) return CONTINUEBOOM_NO;
  const isKnownMode = rules.nGameMode === ZW_GAME_STEP_MWSK || isCanBaiDa(rules) > 0;
  return isKnownMode && !rules.bLianZhaBuDai ? CONTINUEBOOM_STRICT : CONTINUEBOOM_NORMAL;
}

export const isStrict = (rules: CardRules): boolean =>
  isCanContinueBoomStrictEx(rules) === CONTINUEBOOM_STRICT;
