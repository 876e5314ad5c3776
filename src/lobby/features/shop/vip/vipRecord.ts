import * as read from '#framework/format/read';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readPayload, type ScriptReply } from '#lobby/base/requests/payload';
import { Script } from '#lobby/base/requests/scripts';

export const TAKEN = 1;
export const GRANTED = 1;

const byLevel = read.list(read.number);
/** Amounts by prop id, and under "gold". */
const readAward = read.table(read.number);
export type Award = read.Read<typeof readAward>;

/** Its lists begin with level 1. */
export const readVipRecord = read.record({
  lv: read.number,
  /** The growth that each level takes, and the player's own. */
  exp: byLevel,
  curExp: read.number,
  /** `GRANTED` in the one reply that brings the week's voucher, which is `propid`. */
  awardState: read.code,
  propid: read.number,
  /** How many percent more diamonds a purchase brings. */
  zuanshi: byLevel,
  weekcoupon: byLevel,
  /** In percent: of the gold won in games, and of the points won in contests. */
  result: byLevel,
  match: byLevel,
  dayAwardState: read.number,
  upgradeAwardState: byLevel,
  awardInfo: read.record({ vipDayAward: read.list(readAward), vipUpgradeAward: read.list(readAward) }),
});
export type VipRecord = read.Read<typeof readVipRecord>;

/** One of its lists or states alone, which a claim changes. */
export const readDayState = read.record({ dayAwardState: read.number });
export const readUpgradeState = read.record({ upgradeAwardState: byLevel });

export const readClaim = read.record({
  awardState: read.code,
  props: read.maybe(readAward),
  gold: read.maybe(read.number),
});

const replyNames = {
  getInfo: 'respVipInfo',
  setDayAwardInfo: 'respVipDayInfo',
  getDayAwardState: 'respVipDayState',
  setUpgradeAwardInfo: 'respVipUpgradeInfo',
  getUpgradeAwardState: 'respVipUpgradeState',
} as const;
type Request = keyof typeof replyNames;

type Take = (payload: unknown) => unknown;

const taking =
  (reqType: Request, answer?: Take) =>
  (reply: ScriptReply): unknown =>
    reply[0] === replyNames[reqType] ? answer?.(readPayload(reply)) : false;

/** The record and the states are told to everybody who follows `lobbyAwardController`, too. */
export const askVip = (reqType: Request, answer?: Take): void =>
  lobbyAwardController.onReqLobbyAward({ reqType }, Script.vip, undefined, taking(reqType, answer));

export const claimVip = (reqType: Request, more: object, answer: Take): void =>
  lobbyAwardController.claim({ reqType, ...more }, Script.vip, undefined, taking(reqType, answer));

/** Takes the week's voucher along, which the VIP screen shows if it is open. */
export const askVipRecord = (answer?: (record: VipRecord) => void): void =>
  claimVip('getInfo', { getAward: 1 }, payload => {
    answer?.(readVipRecord(payload));
    return false;
  });

/** Of a refusal nobody hears. */
export function claimAward(reqType: Request, more: object, granted: (award: Award) => void): void {
  claimVip(reqType, more, payload => {
    const { awardState, props, gold } = readClaim(payload);
    if (awardState === GRANTED) granted(gold > 0 ? { ...props, gold } : props);
  });
}
