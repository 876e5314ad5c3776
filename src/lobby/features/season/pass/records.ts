import * as read from '#framework/format/read';

/** No level lies above it, whatever `max_lv` says. */
export const TOP_LEVEL = 50;
/** The only season that this client has a pass for. */
export const SEASON = 3;

export const Privilege = { none: 0, normal: 1, premium: 2 } as const;
export const AwardStatus = { locked: 0, claimable: 1, claimed: 2 } as const;

export const RewardId = {
  cardFace: 120392,
  headFrame: 120391,
  doubleCard: 120350,
  noLoseCard: 120347,
  diamonds: 998,
  gold: 999,
  /** Comes with the purchase of a pass. */
  instantGold: 1000,
} as const;

export const PASS_SHOP = 1064;

/** What is on sale there. */
export const passes = {
  normal: { id: 2183, privilege: Privilege.normal, yuan: 68, gold: 200_000, levels: 0 },
  premium: { id: 2184, privilege: Privilege.premium, yuan: 128, gold: 1_280_000, levels: 20 },
} as const;
export type Pass = (typeof passes)[keyof typeof passes];

const { number, text } = read;

const readLevel = read.partial({
  base: read.record({ awardid: number, propid: number, propnum: number, status: number, type: text }),
  /** One id and one status cover both items. */
  premium: read.record({
    awardid: number,
    propid1: number,
    propnum1: number,
    propid2: number,
    propnum2: number,
    status: number,
  }),
});
export type LevelAwards = read.Read<typeof readLevel>;

const task = { type: text, exp: number, content: text, progress: number, target: number };

/** The `limit` of a task that counts however often it is done. */
export const NO_LIMIT = -1;

export const readPage = read.record({
  season: number,
  user_lv: number,
  max_lv: number,
  /** Diamonds for one level. */
  buy_lv_cost: number,
  privilege: number,
  /** The experience of a sign-in, by privilege. */
  sign_config: read.list(number),
  /** 0 until he has signed in today. */
  sign_status: number,
  /** Gathered within this level. */
  exp_culv_volume: number,
  per_lv_need_exp: number,
  exp_cuweek_volume: number,
  exp_week_limit: number,
  countdown: text,
  countdown_week: text,
  /** By tab; 1 shows its dot. */
  reddot: read.list(number),
  /** By level. */
  awards: read.table(readLevel),
  tasks_week: read.table(read.record({ ...task, limit: number, complete: number })),
  tasks_challenge: read.list(read.record(task)),
});
export type PassPage = read.Read<typeof readPage>;
export type WeeklyTask = NonNullable<PassPage['tasks_week'][string]>;
export type ChallengeTask = PassPage['tasks_challenge'][number];

/** `status` is 1 while the season runs. */
export const readState = read.record({ season: number, status: read.code, reddot: number });
export type PassState = read.Read<typeof readState>;

export const readGranted = read.list(read.record({ propid: number, num: number }));
export type Granted = read.Read<typeof readGranted>;

export const passRuns = (pass?: PassState | null): boolean => pass?.season === SEASON && pass.status === 1;
