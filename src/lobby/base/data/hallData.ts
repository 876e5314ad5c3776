import { GameConfig } from '#framework/config/gameConfig';
import { GlobalData } from '#framework/config/globalData';
import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { endVisit, visitState } from '#session/visit';
import * as propRecords from '../props/propRecords';
import { gameReturns } from './dailyCount';
import * as daJiangSai from './daJiangSai';
import * as gameList from './gameList';
import * as lobbyRecord from './lobbyRecord';
import * as offers from './offers';
import * as payMode from './payMode';
import { isWeChatIosWhiteList } from './review';
import * as treeSettings from './treeSettings';

/** How the tables refill a player's gold who has bought that: how often still, and up to how much. */
export interface PlayAwardData {
  cnt?: number;
  sr?: number;
}

export const readTicketActConfig = read.partial({
  LobbyConfig: read.partial({ en: read.number, gamelist: read.list(read.number), popMax: read.number }),
  /** By game id, and there by room level. */
  GameConfig: read.table(
    read.partial({
      secendTimes: read.number,
      lvl: read.table(read.partial({ en: read.number, max: read.number, awd: read.number })),
    }),
  ),
});
export type TicketActConfig = read.Read<typeof readTicketActConfig>;

const known = visitState(() => ({
  uiInfo: {} as Readonly<Record<string, unknown>>,
  isActiveNatureBack: false,
  natureBackRed: 0,
  enterGameId: 0,
  bQuickStartGame: false,
  lobbyVipLv: -1,
  playAwardDataInfo: {} as PlayAwardData,
  slots: {} as Record<string, unknown>,
}));

/** Everything that the lobby and its features know together. It outlives the lobby's scene. */
export const HallData = {
  ...lobbyRecord,
  ...treeSettings,
  ...gameList,
  ...offers,
  ...payMode,
  ...daJiangSai,
  ...propRecords,
  isWeChatIosWhiteList,

  firendBtnShow: false,
  exchangeShow: false,
  ticketActConfig: {} as TicketActConfig,
  /** By edition id. The skins' bundles fill it. */
  platfromConfig: {} as Record<number | string, unknown>,

  /** The features that the server has switched on. */
  getUIInfo(): Readonly<Record<string, unknown>> {
    return known.uiInfo;
  },
  setUIInfo(info?: Readonly<Record<string, unknown>> | null): void {
    known.uiInfo = info ?? {};
  },

  /** Whether the lobby offers the private rooms. */
  getFriendBtnVisible(): boolean {
    return this.firendBtnShow;
  },
  setFriendBtnVisible(isShown: boolean): void {
    this.firendBtnShow = isShown;
  },

  getExchangeShowVisivle(): boolean {
    return this.exchangeShow;
  },
  setExchangeShowVisivle(isShown: boolean): void {
    this.exchangeShow = isShown;
  },

  getActiveNatureBack(): boolean {
    return known.isActiveNatureBack;
  },
  setActiveNatureBack(isActive: boolean): void {
    known.isActiveNatureBack = isActive;
  },

  getNatureBackRed(): number {
    return known.natureBackRed;
  },
  setNatureBackRed(count: number): void {
    known.natureBackRed = count;
  },

  getTicketActConfig(): TicketActConfig {
    return this.ticketActConfig;
  },
  setTicketActConfig(config: TicketActConfig): void {
    this.ticketActConfig = config;
  },
  /** Tickets are worth something only in the prize exchange. */
  getTicketActIsOpen(): boolean {
    return this.exchangeShow && Number(this.ticketActConfig.LobbyConfig?.en) === 1;
  },

  getPlatFormConfig(edition?: number): unknown {
    return this.platfromConfig[edition ?? GameConfig.baotileixing];
  },

  _isFirstHall: true,
  /** A game is being checked for an update. */
  isCheckUpdate: false,

  /** Until the run's first lobby has begun. */
  isFirstHall(): boolean {
    return this._isFirstHall && GlobalData.firstHall;
  },
  setFirstHall(): void {
    this._isFirstHall = GlobalData.firstHall = false;
  },

  /** The game that the player chose last in the lobby. */
  getEnterGameId(): number {
    return known.enterGameId;
  },
  setEnterGameId(id: number, isQuickStart = false): void {
    known.enterGameId = id;
    known.bQuickStartGame = isQuickStart;
  },
  /** Whether the quick start chose it for him. */
  getQuickStartGame(): boolean {
    return known.bQuickStartGame;
  },
  /** How often he came back from a game today. */
  getGameSceneToLobbyCount(): number {
    return gameReturns.stored();
  },

  /** -1 until the server has told it. */
  getLobbyVipLv(): number {
    return known.lobbyVipLv;
  },
  setLobbyVipLv(level: number): void {
    known.lobbyVipLv = level;
  },

  getPlayAwardData(): PlayAwardData {
    return known.playAwardDataInfo;
  },
  setPlayAwardData(data: PlayAwardData): void {
    known.playAwardDataInfo = data;
  },

  getData(name: string): unknown {
    return known.slots[name];
  },
  setData(name: string, value: unknown): void {
    known.slots[name] = value;
  },

  clear: endVisit,
};

declare module '#framework/hall' {
  interface HallServices {
    HallData: typeof HallData;
  }
}

Hall.add('HallData', HallData);
