import * as read from '#framework/format/read';
import { isMobile, joinAddr } from '#lobby/base/address/address';

const LONGEST_NAME = 20;
const LONGEST_REGION = 30;
const LONGEST_ADDRESS = 100;

/** What a form has asked for; what it has not, is left out. */
export interface PersonalDetails {
  name?: string;
  mobile?: string;
  province?: string;
  city?: string;
  addr?: string;
}

const isFilled = (text: string | undefined, longest: number): boolean =>
  text === undefined || (text.trim() !== '' && text.length <= longest);

/** A comma in a region's name would shift the parts of the joined address. */
const isRegion = (text?: string): boolean => isFilled(text, LONGEST_REGION) && !text?.includes(',');

/** What the player reads when his details can't be taken. It never repeats them. */
export function faultIn({ name, mobile, province, city, addr }: PersonalDetails): string | undefined {
  if (!isFilled(name, LONGEST_NAME)) return `请填写姓名（不超过${LONGEST_NAME}个字）`;
  if (mobile !== undefined && !isMobile(mobile)) return '手机号码格式不正确';
  if (!isRegion(province) || !isRegion(city)) return '请选择所在地区';
  if (!isFilled(addr, LONGEST_ADDRESS)) return `请填写详细地址（不超过${LONGEST_ADDRESS}个字）`;
}

/** The five fields of a form that was sent. A missing one is empty, and so a fault. */
export function detailsIn(fields: Readonly<Record<string, unknown>>): Required<PersonalDetails> {
  const text = (key: string) => read.text(fields[key]);
  return {
    name: text('name'),
    mobile: text('mobile'),
    province: text('province'),
    city: text('city'),
    addr: text('addr'),
  };
}

/** As the services give them back: the address in one text. */
export const detailsOnTheWire = ({ name, mobile, province, city, addr }: Required<PersonalDetails>) => ({
  name,
  mobile,
  addr: joinAddr({ province, city, addr }),
});
