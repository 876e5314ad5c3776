import * as read from '#framework/format/read';
import type { Awards } from '../boxes/awards';

/** "proptime" is a prop for `count` days, "yb" are diamonds. */
export type AwardKind = 'gold' | 'prop' | 'proptime' | 'yb';

export interface TaskAward {
  type: AwardKind;
  count: number;
  /** 0 for gold and diamonds. */
  propid: number;
}

/** The text of the wait for a claim. */
export const CLAIMING = '正在为您领取奖励~';

const readEntries = read.json(read.list(read.record({ type: read.text, params: read.text })));

/** Reads a list of { type, params: "count,prop id,…" }, or its JSON text. Other kinds are dropped. */
export const readAwards = (...kinds: AwardKind[]) =>
  read.made(readEntries, (entries): TaskAward[] =>
    entries.flatMap(entry => {
      const type = kinds.find(kind => kind === entry.type);
      if (!type || !entry.params) return [];
      const [count, id = 0] = entry.params.split(',').map(read.number);
      return { type, count, propid: type.startsWith('prop') ? id : 0 };
    }),
  );

export const awardKey = ({ type, propid }: TaskAward): string =>
  String(propid || (type === 'yb' ? 'zuanshi' : type));

/** For the reward popup. Of two awards of the same thing the later one counts. */
export const awardMap = (awards: readonly TaskAward[]): Awards =>
  Object.fromEntries(awards.map(award => [awardKey(award), award.count]));
