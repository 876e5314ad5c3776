import type { Address } from '#lobby/base/address/address';
import { onCheckNowRankTypeIsFictitious, onCheckNowRankTypeIsGame } from './typeCodes';

/** A game prop needs nothing, virtual goods the mobile number, and a parcel all but the county. */
export function canBeDelivered(code: number, { rname, mobile, province, city, addr }: Address): boolean {
  if (onCheckNowRankTypeIsGame(code)) return true;
  return (onCheckNowRankTypeIsFictitious(code) ? [mobile] : [rname, mobile, province, city, addr]).every(
    Boolean,
  );
}
