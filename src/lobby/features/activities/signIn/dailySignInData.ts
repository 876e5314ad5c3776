import * as read from '#framework/format/read';
import { visitState } from '#session/visit';

export enum SignInType {
  signIn = 1,
  reSignIn = 2,
}

const readAward = read.record({
  name: read.text,
  /** Shorter, for the milestones. */
  name2: read.maybe(read.text),
  /** "gold", "diamond", or "sdiamond" for the draw. A prop is known by its id. */
  type: read.text,
  count: read.number,
  id: read.maybe(read.number),
});

/** `vip` is what members get on top. */
const readDay = read.record({ award: readAward, flag: read.text, vip: read.list(readAward) });

export const readPage = read.record({
  canReSignDays: read.number,
  /** At most `max` cards can be bought in `days` days. */
  cardConfig: read.record({ price: read.number, days: read.number, max: read.number }),
  buyCardNum: read.number,
  cardNum: read.number,
  goldNum: read.number,
  isVip: read.number,
  monthDays: read.numberOr(31),
  signDays: read.number,
  /** In the order of signing, whatever the date. */
  signList: read.list(readDay),
  todayIsSign: read.number,
});

export const readWinners = read.partial({
  list: read.list(read.record({ nickname: read.text, prizename: read.text })),
});

export const readSigned = read.record({ award: read.optional(readAward), vip: read.list(readAward) });

export type SignAward = read.Read<typeof readAward>;
export type SignDay = read.Read<typeof readDay>;
export type ActivePageData = read.Read<typeof readPage>;
export type Signed = read.Read<typeof readSigned>;
type Winners = read.Read<typeof readWinners>;

const known = visitState(() => ({ page: readPage({}), winners: [] as NonNullable<Winners['list']> }));

/** The last answers of the sign-in's service. */
export const dailySignInData = {
  getActivePageData: (): ActivePageData => known.page,
  setActivePageData(data: ActivePageData): void {
    known.page = data;
  },
  updateActivePageData(changes: Partial<ActivePageData>): void {
    known.page = { ...known.page, ...changes };
  },

  getDiamondShowData: () => known.winners,
  setDiamondShowData({ list = known.winners }: Winners): void {
    known.winners = list;
  },
};
