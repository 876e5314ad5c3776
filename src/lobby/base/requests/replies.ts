import * as read from '#framework/format/read';
import { HallData, readTicketActConfig } from '../data/hallData';
import { readLobbyRecord } from '../data/lobbyRecord';
import { type Format, members, pairs, readPayload, type ScriptReply } from './payload';

type Tell = (message: string, ...data: unknown[]) => void;
type Take = (data: unknown, tell: Tell, name: string) => void;

interface Known {
  format?: Format;
  /** Without one, the reply is told to everybody under its own name. */
  take?: Take;
}

const under =
  (...messages: string[]): Take =>
  (data, tell) => {
    for (const message of messages) tell(message, data);
  };

const keepAndTell: Take = (data, tell, name) => {
  HallData.setData(name, data);
  tell(name, data);
};

/** Without a payload these tell that there is nothing. */
const ifAny: Format = payload => (payload ? JSON.parse(payload) : null);

function openLobby(data: unknown, tell: Tell): void {
  const record = readLobbyRecord(data);
  HallData.setLobbyUserAwardInfo(record);
  const { nBTotalCount, nBCurCount, nBAward, nNextAward } = record;
  const nApplyCount = (nBTotalCount ?? 0) - (nBCurCount ?? 0);
  HallData.setBrokenData({ nBTotalCount, nBCurCount, nBAward, nNextAward, nApplyCount });
  tell('finishLoginConfig');
}

export const readLuckySign = read.record({ cmdid: read.number, award: read.later });
const readTasks = read.list(read.record({ state: read.code }));

/** `awardState` is 0 while the day's gift waits. */
export const readVipInfo = read.record({ lv: read.number, awardState: read.code });
export type VipInfo = read.Read<typeof readVipInfo>;

/** What happens with a script's reply, by its name. */
const known = new Map<string, Known>(
  Object.entries({
    SkLobbyStore: { take: openLobby },
    SkLobbyAwardResp: {
      take(data, tell) {
        const { cmdid, award } = readLuckySign(data);
        tell('respSKLobbyAward', cmdid, award);
      },
    },
    respLogoutStatus: { format: pairs },

    respVideoInfo: { format: members },
    respVideoAward: { format: members },
    respVipInfo: {
      take(info, tell, name) {
        HallData.setLobbyVipLv(readVipInfo(info).lv);
        tell(name, info);
      },
    },
    respVipDayState: {},
    respVipUpgradeState: {},

    respTaskInfo: {
      take(tasks, tell, name) {
        tell(name, tasks);
        tell('checkTaskBtnRedPoint', readTasks(tasks).filter(({ state }) => state === 0).length);
      },
    },
    respTaskAward: {},

    respShakeAward: { format: ifAny, take: (award, tell, name) => award && tell(name, award) },
    respSkHourLoginInfo: { format: ifAny },
    respSkHourLoginAward: { format: ifAny },
    respGetSkillAward: {},
    respGetRoleSkillBonus: {},
    respGetRoleInfo: {},
    respRolePropSale: {},
    respGetRoleSkillInfo: {},

    TicketAct_respTicketActInfo: { take: config => HallData.setTicketActConfig(readTicketActConfig(config)) },
    respShopAwardInfo: {},
    respShopAwardData: { take: under('respShopAwardInfo', 'respShopAwardData') },
    respIsBuy_7821: { take: under('respIsBuyMysteriousGift') },
    respXinRenBuZhuInfo: { take: keepAndTell },
    respXinRenBuZhuAward: { take: keepAndTell },
    '7807_VipRunHorse': { take: under('VipRunHorse') },
    respDownloadFupan: { take: under('respDownloadRecord') },
  } satisfies Record<string, Known>),
);

let takeOther: (reply: ScriptReply) => boolean | null = () => null;

/** Says who gets the replies that the lobby doesn't know by their name. Null from him: he doesn't know it either. */
export function takeOtherReplies(take: typeof takeOther): void {
  takeOther = take;
}

/**
 * Hands a reply to those it concerns, and answers whether anybody was there: null when nobody knows its name, nothing
 * when it can't be read.
 */
export function takeReply(reply: ScriptReply, tell: (...told: Parameters<Tell>) => boolean) {
  const [name] = reply;
  const how = known.get(name) ?? (name.startsWith('respSk') ? {} : null);
  if (!how) return takeOther(reply);
  const data = readPayload(reply, how.format);
  if (data === undefined) return;
  let isHeard = false;
  const hear: Tell = (...told) => {
    isHeard = tell(...told) || isHeard;
  };
  if (how.take) how.take(data, hear, name);
  else hear(name, data);
  return isHeard;
}
