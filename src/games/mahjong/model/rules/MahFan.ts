import { ENUM_SDMFTID as Fan } from '../tiles/fanIds';

/** Seven pairs with no, one, two and three quads. They are clean when no joker was held. */
export const SEVEN_PAIRS: readonly number[] = [
  Fan.MFTID_QI_DUI,
  Fan.MFTID_HAO_HUA_QI_DUI,
  Fan.MFTID_CHAO_HAO_HUA_QI_DUI,
  Fan.MFTID_CHAO_CHAO_HAO_HUA_QI_DUI,
];
export const CLEAN_SEVEN_PAIRS: readonly number[] = [
  Fan.SDMFTID_QING_QI_DUI,
  Fan.SDMFTID_HAO_HUA_QING_QI_DUI,
  Fan.SDMFTID_CHAO_HAO_HUA_QING_QI_DUI,
  Fan.SDMFTID_CHAO_CHAO_HAO_HUA_QING_QI_DUI,
];
/** Bao tou, a hand that waits with a lone joker, after no, one, two and three jokers thrown in a row. */
export const BAO_TOU: readonly number[] = [
  Fan.SDMFTID_BAO_TOU,
  Fan.SDMFTID_CAI_PIAO,
  Fan.MFTID_ER_CAI_PIAO,
  Fan.MFTID_SAN_CAI_PIAO,
];
/** A win on the replacement tile after one to four kongs in a row. */
export const KONG_BLOOM: readonly number[] = [
  Fan.SDMFTID_GANG_SHANG_KAI_HUA_YI_GANG,
  Fan.SDMFTID_GANG_SHANG_KAI_HUA_ER_GANG,
  Fan.SDMFTID_GANG_SHANG_KAI_HUA_SAN_GANG,
  Fan.SDMFTID_GANG_SHANG_KAI_HUA_SI_GANG,
];

const FANS: Readonly<Record<number, readonly [name: string, point: number] | undefined>> = {
  [Fan.MFTID_PING_HU_2]: ['平胡', 1],
  [SEVEN_PAIRS[0]]: ['七对子', 2],
  [SEVEN_PAIRS[1]]: ['豪华七对', 4],
  [SEVEN_PAIRS[2]]: ['双豪华七对', 8],
  [SEVEN_PAIRS[3]]: ['三豪华七对', 16],
  [CLEAN_SEVEN_PAIRS[0]]: ['清七对', 4],
  [CLEAN_SEVEN_PAIRS[1]]: ['豪华清七对', 8],
  [CLEAN_SEVEN_PAIRS[2]]: ['双豪华清七对', 16],
  [CLEAN_SEVEN_PAIRS[3]]: ['三豪华清七对', 32],
  [BAO_TOU[0]]: ['爆头', 2],
  [BAO_TOU[1]]: ['财飘', 4],
  [BAO_TOU[2]]: ['双财飘', 8],
  [BAO_TOU[3]]: ['三财飘', 16],
  [KONG_BLOOM[0]]: ['杠开', 2],
  [KONG_BLOOM[1]]: ['双杠开', 4],
  [KONG_BLOOM[2]]: ['三杠开', 8],
  [KONG_BLOOM[3]]: ['四杠开', 16],
  [Fan.MFTID_GANG_PIAO]: ['杠飘', 8],
  [Fan.MFTID_PIAO_GANG]: ['飘杠', 8],
  [Fan.MFTID_QIANG_GANG_HU]: ['抢杠胡', 2],
};

/** What a fan is called together with each of `BAO_TOU`. */
const COMBINED: Readonly<Record<number, readonly string[] | undefined>> = {
  [SEVEN_PAIRS[0]]: ['七客', '七飘', '七双飘', '七三飘'],
  [SEVEN_PAIRS[1]]: ['豪华七客', '豪华七飘', '豪华七双飘', '豪华七三飘'],
  [SEVEN_PAIRS[2]]: ['双豪华七客', '双豪华七飘', '双豪华七双飘', '双豪华七三飘'],
  [SEVEN_PAIRS[3]]: ['三豪华七客', '三豪华七飘', '三豪华七双飘', '三豪华七三飘'],
  [KONG_BLOOM[0]]: ['杠爆', '财杠飘', '双飘杠', '三飘杠'],
  [KONG_BLOOM[1]]: ['双杠爆', '飘双杠', '双飘双杠', '三飘双杠'],
  [KONG_BLOOM[2]]: ['三杠爆', '飘三杠', '双飘三杠', '三飘三杠'],
  [KONG_BLOOM[3]]: ['四杠爆', '飘四杠', '双飘四杠', '三飘四杠'],
};

export const MahFan = {
  get_ft_name: (id: number): string => FANS[id]?.[0] ?? '',
  get_ft_point: (id: number): number => FANS[id]?.[1] ?? 0,
};

export type FanList = readonly { nFanID: number }[];

interface FanSummary {
  fanName: string;
  fanPoint: number;
  /** Two fans that have a name together. */
  is_last_gang: boolean;
}

/** The first two fans: a kong bloom first, else the smaller id. */
export function firstTwoFans([a, b]: FanList): [number, number] {
  const low = Math.min(a.nFanID, b.nFanID);
  const high = Math.max(a.nFanID, b.nFanID);
  return KONG_BLOOM.includes(high) ? [high, low] : [low, high];
}

/** The title of a win and its multiple. No fans, and two that have no name together, give "" and 0. */
export function getSummaryFanCntData(fans: FanList): FanSummary {
  const { get_ft_name, get_ft_point } = MahFan;
  if (fans.length < 2) {
    const id = fans[0]?.nFanID ?? Fan.MFTID_NONE;
    return { fanName: get_ft_name(id), fanPoint: get_ft_point(id), is_last_gang: false };
  }
  const [first, second] = firstTwoFans(fans);
  const fanName = COMBINED[first]?.[BAO_TOU.indexOf(second)];
  if (!fanName) return { fanName: '', fanPoint: 0, is_last_gang: false };
  return { fanName, fanPoint: get_ft_point(first) * get_ft_point(second), is_last_gang: true };
}
