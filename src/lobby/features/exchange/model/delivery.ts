import type { Address } from '#lobby/base/address/address';
import { onCheckNowRankTypeIsFictitious, onCheckNowRankTypeIsGame } from './typeCodes';

const captions = [
  ['rname', '联系人'],
  ['mobile', '手机号'],
  ['province', '省份'],
  ['city', '城市'],
  ['addr', '详细地址'],
] as const;

/**
 * What the delivery still lacks, by the captions of the form. A game prop needs nothing, virtual goods the mobile
 * number, and a parcel all but the county.
 */
export function RequireInfo(code: number, address: Address): string {
  const isEnough = onCheckNowRankTypeIsGame(code) || (address.mobile && onCheckNowRankTypeIsFictitious(code));
  const missing = captions.filter(([field]) => !address[field]);
  return isEnough ? '' : missing.map(([, caption]) => ` ${caption}`).join('');
}

export const canBeDelivered = (code: number, address: Address): boolean => !RequireInfo(code, address);
