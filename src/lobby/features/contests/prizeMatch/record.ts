import * as read from '#framework/format/read';
import type { DaJiangSaiSignUp, MatchReport } from '#lobby/base/data/daJiangSai';

const { number } = read;

/** A local time such as "2024/03/05 20:00:00", in seconds. */
const time: read.Reader<number> = value => Date.parse(read.text(value).replaceAll('-', '/')) / 1000 || 0;

const keys = read.optional(read.table(read.later));

const standing = {
  rank: number,
  oldrank: number,
  score: number,
  oldscore: number,
  index: number,
  total: number,
};

export const readMatchRecord: read.Reader<DaJiangSaiSignUp> = read.record({
  ...standing,
  begin: time,
  end: time,
  register: number,
  roomids: keys,
  base: keys,
});

export const readReport: read.Reader<MatchReport> = read.record({
  ...standing,
  state: number,
  data: read.json(read.optional(readMatchRecord)),
});
