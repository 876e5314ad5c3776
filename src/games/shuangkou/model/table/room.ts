import * as read from '#framework/format/read';
import { ENUM_GAME_STEP } from '../gameDefine';
import { GLProtocol } from '../messages/GLProtocol';

export type RoomRules = Partial<typeof GLProtocol.msgGameConfig.body.fields>;

/** The player's progress in the ticket activity. */
export const readTicketActInfo = read.partial({ state: read.number, count: read.number, award: read.number });
export type TicketActInfo = read.Read<typeof readTicketActInfo>;

const { KICK_REASON_NONE } = GLProtocol.msgKickReason.ENUM.FLAG;

/** What holds for one visit of the table. */
export const newRoom = () => ({
  /** Which of the games that share the table this is. */
  gameID: 0,
  roomID: 0,
  tableID: 0,
  gameConfig: {} as RoomRules,
  playerGameConfig: null as GLProtocol.msgPlayerConfig | null,
  enableRememberCard: false,
  ticketActInfo: {} as TicketActInfo,
  boxRecordList: null as GLProtocol.msgBoxRecordList | null,
  boxRoomHost: null as GLProtocol.msgBoxRoomHost | null,

  /** The user ids of the players whose link is lost. */
  offline: new Set<number>(),
  gameStep: ENUM_GAME_STEP.ZW_GAME_STEP_NONE as number,
  /** From a hand's start to its result. */
  bGameStart: false,
  /** When the player has to have gone on to the next hand; 0 while nobody waits for him. */
  startBy: 0,
  /** A private room's start button has not been offered yet. */
  isFirstShowStartBtn: true,
  /** Why the last hand has cost the player his seat. */
  kickReason: KICK_REASON_NONE as number,
  /** He has read that he has lost his seat for not starting in time. */
  isOvertime: false,
  showQiePaiBtn: false,
  showTalkBtn: false,
  /** The result screen holds the last hand, and can be opened again. */
  isResultFilled: false,
});
