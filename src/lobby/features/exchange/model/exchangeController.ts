import * as read from '#framework/format/read';
import { type Address, noAddress } from '#lobby/base/address/address';
import { ActivityClient, type Answer, headOf } from '#lobby/base/requests/activityClient';
import { visitState } from '#session/visit';

const TypeId = { read: 110, save: 111 } as const;

const { text } = read;
export const readDetails = read.record({
  rname: text,
  mobile: text,
  sfz: text,
  province: text,
  city: text,
  county: text,
  address: text,
});

/** `idno` is the number of the player's identity card. */
export type SelfInfoData = Address & { idno: string };

/** Where the player's prizes go. It is kept in memory only. */
export const exchangeData = visitState((): { selfInfoData: SelfInfoData } => ({
  selfInfoData: { ...noAddress, idno: '' },
}));

const detailsOf = (typeid: number) => ({ ...headOf(typeid), session: 'all' });

class ExchangeController extends ActivityClient {
  readonly className = 'exchangeController';

  getExchangeAddressInfo(): void {
    const keep: Answer<read.Read<typeof readDetails>> = ({ code, data }) => {
      if (code !== 0 || !data) return;
      const { sfz, address, ...rest } = data;
      exchangeData.selfInfoData = { ...rest, idno: sfz, addr: address };
    };
    this.ask('api/110', detailsOf(TypeId.read), readDetails, keep, { method: 'POST' });
  }

  setExchangeAddressInfo(info: SelfInfoData, answer: Answer): void {
    const { mobile, rname, idno: sfz, addr: address, province, city, county } = info;
    const fields = {
      ...detailsOf(TypeId.save),
      mobile,
      qq: '',
      rname,
      sfz,
      address,
      zipcode: '',
      province,
      city,
      county,
    };
    this.claim('api/2', fields, read.later, reply => {
      if (reply.code === 0) this.getExchangeAddressInfo();
      answer(reply);
    });
  }
}

export const exchangeController = new ExchangeController();
