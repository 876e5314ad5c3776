import * as read from '#framework/format/read';

const { number, text, list, maybe, record, optional } = read;

const readAward = record({
  /** Of a prop. */
  id: number,
  /** "gold", "prop", "dprop" (its count is days), "token" or "bead". */
  type: text,
  /** With the amount behind an "x". */
  name: text,
  count: number,
  /** The grade, "1" for the best. */
  prefix: text,
  intro: text,
  /** 1 for what a box brings as a bonus. */
  extra: number,
});
const readAwards = list(readAward);
export type Award = read.Read<typeof readAward>;

const readTask = record({
  id: number,
  task_type: text,
  status: read.code,
  left_times: number,
  cycle: number,
  title: text,
  done: number,
  need: number,
  awards: readAwards,
});
export type Task = read.Read<typeof readTask>;

/** So many draws give so many tokens. */
const readThreshold = record({ num: number, token: number, status: read.code });
export type Threshold = read.Read<typeof readThreshold>;

const readShopEntry = record({
  id: number,
  /** Tokens. */
  need: number,
  /** How often it may be bought, and how often it has been. */
  times: number,
  current_times: number,
  /** Its label. */
  intro: text,
  awards: readAwards,
});
export type ShopEntry = read.Read<typeof readShopEntry>;

const readBox = record({ price: number, awards: readAwards });
export type BoxOffer = read.Read<typeof readBox>;

const red_dot = read.boolean;

/** Times are in seconds. */
export const readInfo = record({
  stime: number,
  etime: number,
  red_dot: number,
  token_name: text,
  page1: optional(
    record({
      red_dot,
      box_info: optional(readBox),
      bead_num: number,
      free_num: number,
      free_countdown: number,
      prize_list: readAwards,
    }),
  ),
  page2: optional(
    record({ red_dot, acc_num: number, task_list: list(readTask), acc_list: list(readThreshold) }),
  ),
  page3: optional(record({ red_dot, token_num: number, exchange_list: list(readShopEntry) })),
});
export type TreasureInfo = read.Read<typeof readInfo>;

const readLogEntry = record({ addtime: text, count: number, awards: readAwards });
export type LogEntry = read.Read<typeof readLogEntry>;
export const readLog = record({ list: list(readLogEntry) });

/** Each action's answer has those fields that concern it. */
export const readOutcome = record({
  bead_num: maybe(number),
  free_num: maybe(number),
  token_num: maybe(number),
  token: maybe(number),
  count: maybe(number),
  id: maybe(number),
  awards: maybe(readAwards),
});
export type Outcome = read.Read<typeof readOutcome>;
