import { getActPower, KONG_POWERS, ENUM_ACTION_POWER as POWER } from '../tiles/Constants';

const IN_ORDER = [
  POWER.POWER_ID_CANCEL,
  POWER.POWER_ID_MKONG,
  POWER.POWER_ID_HU,
  POWER.POWER_ID_PUNG,
  POWER.POWER_ID_CHOW,
  POWER.POWER_ID_PLAY,
];

/** What a seat may do, as the views take it: one entry stands for all kongs. */
export const powerList = (bits: number): number[] =>
  IN_ORDER.filter(power => getActPower(bits, power === POWER.POWER_ID_MKONG ? KONG_POWERS : power));
