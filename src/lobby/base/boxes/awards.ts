import { isObject } from '#framework/util/jsonRecord';
import { HallData } from '../data/hallData';
import { PropConfig } from '../props/propConfig';

/**
 * What a player has received: amounts by prop id or kind, with the prop ids first. With `isOrder` the entries are
 * {key, value} under 0, 1, 2 …, and keep that order.
 */
export interface Awards {
  isOrder?: boolean;
  /** The player can leave only by the button that leads to a game. */
  forceNotClose?: boolean;
  /** Gold for watching a video. */
  adAward?: number;
  [key: string]: unknown;
}

type Entry = [key: string, value: unknown];

/** What is to be shown, and in which order. */
export function awardEntries({ isOrder, forceNotClose, adAward, ...awards }: Awards): Entry[] {
  const entries = isOrder ? ordered(Object.values(awards)) : Object.entries(awards);
  return entries.filter(([key]) => !isHidden(Number(key)));
}

/** Whatever is no entry ends the list. */
function ordered(values: unknown[]): Entry[] {
  const end = values.findIndex(value => !isObject(value) || !('key' in value));
  const rows = (end < 0 ? values : values.slice(0, end)) as { key: string | number; value: unknown }[];
  return rows.map(({ key, value }) => [String(key), value]);
}

/** The lobby's flags are no reward, and the exchange's coupons none while there is no exchange. */
const isHidden = (id: number): boolean =>
  id === PropConfig.lobbyConfigProp || (id === PropConfig.propDebrisId && !HallData.getExchangeShowVisivle());
