/*
 * Routes a script's reply by its name. takeReply looks the name up in a table whose entries may
 * bring their own reader for the payload and their own handler for the result. Without a reader
 * the payload is parsed as JSON. Handlers store what later screens need in HallData and pass
 * messages on through the tell function that the caller supplies.
 */
import { HallData } from '../data/hallData';
import type { LobbyRecord } from '../data/lobbyRecord';
import { mailController } from '../later';
import { members, pairs, readPayload, type ScriptReply } from './payload';

type Tell = (message: string, ...data: any[]) => void;
type Take = (data: any, tell: Tell, name: string) => void;

interface Known {
  read?: (payload: string) => any;
  /** Without one, the reply is told to everybody under its own name. */
  take?: Take;
}

/**
 * Builds a handler that tells the same data under other names, in the order given. The reply's own
 * name is told only if it is among them.
 */
const under =
  (...messages: string[]): Take =>
  (data, tell) => {
    for (const message of messages) tell(message, data);
  };

/**
 * Stores before telling, so that a listener that turns to HallData finds the new value.
 */
const keepAndTell: Take = (data, tell, name) => {
  HallData.setData(name, data);
  tell(name, data);
};

function openLobby(record: LobbyRecord, tell: Tell): void {
  HallData.setLobbyUserAwardInfo(record);
  const { nBTotalCount, nBCurCount, nBAward, nNextAward } = record;
  // A missing count is taken as 0: a total of 3 with 1 current gives 2, and a record with neither
  // gives 0.
  const nApplyCount = (nBTotalCount ?? 0) - (nBCurCount ?? 0);
  HallData.setBrokenData({ nBTotalCount, nBCurCount, nBAward, nNextAward, nApplyCount });
  tell('finishLoginConfig');
}

/** What happens with a script's reply, by its name. */
const known = new Map<string, Known>(
  Object.entries({
    SkLobbyStore: { take: openLobby },
    SkLobbyAwardResp: { take: ({ cmdid, award }, tell) => tell('respSKLobbyAward', cmdid, award) },
    respLogoutStatus: { read: pairs },

    respVideoInfo: { read: members },
    respVideoAward: { read: members },
    respVipInfo: {
      take(info, tell, name) {
        HallData.setLobbyVipLv(info.lv);
        tell(name, info);
      },
    },
    respVipDayState: {},
    respVipUpgradeState: {},

    respTaskInfo: {
      // The second message carries how many tasks have state 0: states 0, 1, 0 give 2.
      take(tasks: { state: number }[], tell, name) {
        tell(name, tasks);
        tell('checkTaskBtnRedPoint', tasks.filter(({ state }) => state === 0).length);
      },
    },
    respTaskAward: {},

    respShakeAward: {
      // An empty payload is no failure here: it skips the parser, which would throw on it, and
      // then nobody is told.
      read: payload => payload && JSON.parse(payload),
      take: (award, tell, name) => award && tell(name, award),
    },
    respGetSkillAward: {},
    respGetRoleSkillBonus: {},
    respGetRoleInfo: {},
    respRolePropSale: {},
    respGetRoleSkillInfo: {},

    TicketAct_respTicketActInfo: { take: config => HallData.setTicketActConfig(config) },
    respShopAwardInfo: {},
    respShopAwardData: { take: under('respShopAwardInfo', 'respShopAwardData') },
    respIsBuy_7821: { take: under('respIsBuyMysteriousGift') },
    respXinRenBuZhuInfo: { take: keepAndTell },
    respXinRenBuZhuAward: { take: keepAndTell },
    '7807_VipRunHorse': { take: under('VipRunHorse') },
    respDownloadFupan: { take: under('respDownloadRecord') },
  } satisfies Record<string, Known>),
);

/** Hands a reply to those it concerns. False when it can't be read. */
export function takeReply(reply: ScriptReply, tell: Tell): boolean {
  const [name] = reply;
  // Names that begin with respSk need no entry and get the default treatment. The match heeds
  // case, so respSK would not pass.
  const how = known.get(name) ?? (name.startsWith('respSk') ? {} : null);
  if (!how) {
    mailController.onCallBack(reply);
    return true;
  }
  const data = readPayload(reply, how.read);
  // Only undefined counts as unreadable. A payload of null, 0 or false is a valid answer and goes
  // on to its handler.
  if (data === undefined) return false;
  if (how.take) how.take(data, tell, name);
  else tell(name, data);
  return true;
}
