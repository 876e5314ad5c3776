/** Where a prize goes. */
export interface Address {
  rname: string;
  mobile: string;
  province: string;
  city: string;
  county: string;
  /** The street address. */
  addr: string;
}

export const noAddress: Readonly<Address> = {
  rname: '',
  mobile: '',
  province: '',
  city: '',
  county: '',
  addr: '',
};

type Place = Pick<Address, 'province' | 'city' | 'addr'>;

/** The contests keep a place as one text. */
export const joinAddr = ({ province, city, addr }: Place): string => [province, city, addr].join(',');

/** The street address may hold commas of its own. */
export function splitAddr(text: string): Place {
  const [province, city = '', ...street] = text.split(',');
  return { province, city, addr: street.join(',') };
}

export const isMobile = (text: string): boolean => /^1[3-9]\d{9}$/.test(text);

export const MOBILE_LENGTH = 11;
const INCOMPLETE = '请填写您的详细地址！';

/** What the player is told of the first thing that is amiss. */
export function faultInAddress(address: Address, needsCounty: boolean): string | undefined {
  if (!address.province || !address.city || (needsCounty && !address.county)) return INCOMPLETE;
  if (!address.rname) return '请填写您的姓名！';
  if (address.mobile.length !== MOBILE_LENGTH) return '手机号码未填或填写错误';
  return address.addr ? undefined : INCOMPLETE;
}
