import * as read from '#framework/format/read';
import { type Address, noAddress } from '#lobby/base/address/address';
import type { readDetails } from '#lobby/features/exchange/model/exchangeController';
import type { Player } from '../../gateway/Player';
import { stateOf } from '../../gateway/stateOf';
import { accepted, forSession, refused } from '../../gateway/web/forPlayer';
import type { Page, Pages } from '../../gateway/web/pages';
import { faultIn } from '../contests/common/personalDetails';

const LONGEST_COUNTY = 30;
const IDENTITY_NUMBER = /^\d{17}[\dX]$/i;

/** `sfz` is the number of the identity card. */
export const addressOf = stateOf('exchangeAddress', (_: Player): Address & { sfz: string } => ({
  ...noAddress,
  sfz: '',
}));

const load = forSession(player => {
  const { addr: address, ...rest } = addressOf(player);
  return accepted<typeof readDetails>({ ...rest, address });
});

const save = forSession((player, fields) => {
  const [rname, mobile, province, city, county, addr, sfz] = [
    'rname',
    'mobile',
    'province',
    'city',
    'county',
    'address',
    'sfz',
  ].map(key => read.text(fields[key]));
  const fault = faultIn({ name: rname, mobile, province, city, addr });
  if (fault) return refused(fault);
  if (county.length > LONGEST_COUNTY) return refused('请选择所在地区');
  if (sfz && !IDENTITY_NUMBER.test(sfz)) return refused('身份证号码格式不正确');
  const kept = addressOf(player);
  Object.assign(kept, { rname, mobile, province, city, county, addr, sfz: sfz || kept.sfz });
  return accepted(undefined, '保存成功');
});

/** These pages call their message `msg`. */
const withMsg =
  (page: Page): Page =>
  (...request) => {
    const { message: msg, ...answer } = page(...request) as { message: string };
    return { ...answer, msg };
  };

export const addressPages: Pages = { 'POST /api/110': withMsg(load), 'POST /api/2': withMsg(save) };
