import { type FanList, firstTwoFans, getSummaryFanCntData } from './MahFan';

/** A fan's voice is this plus its id. */
export const HU_START_IDX = 10_000;

/** Combined fans that were recorded as one word. */
const SPOKEN_AS_ONE: Readonly<Record<string, number | undefined>> = { 杠爆: 100_001, 财杠飘: 100_003 };

/** The voices that announce a win, one after the other; 0 is silence. */
export function getHuSoundPath(fans: FanList): { idx1: number; idx2: number } {
  if (fans.length < 2) return { idx1: fans.length ? HU_START_IDX + fans[0].nFanID : 0, idx2: 0 };
  const { fanName, is_last_gang } = getSummaryFanCntData(fans);
  const word = SPOKEN_AS_ONE[fanName];
  if (word) return { idx1: HU_START_IDX + word, idx2: 0 };
  const [first, second] = firstTwoFans(fans).map(id => HU_START_IDX + id);
  return is_last_gang ? { idx1: second, idx2: first } : { idx1: first, idx2: second };
}
