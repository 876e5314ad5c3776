import { GameConfig } from '#framework/config/gameConfig';

/** A list such as "1.0.35,1.0.36"; "all" stands for everything. */
const names = (list: string, value: string | number): boolean =>
  list.split(',').some(one => one === 'all' || one === String(value));

/**
 * Whether an ad is meant for this version and channel. Its rule is read from the left: "F:1.0.35:10002001;S:all:all"
 * keeps it from one channel of one version. Only the flag "F" forbids.
 */
export function filterChannel(rule: unknown): boolean {
  if (typeof rule !== 'string') return true;
  for (const entry of rule.split(';')) {
    const [flag, versions = '', channels] = entry.split(':');
    if (!names(versions, GameConfig.version)) continue;
    if (!channels) return true;
    if (names(channels, GameConfig.channelid)) return flag !== 'F';
  }
  return true;
}
