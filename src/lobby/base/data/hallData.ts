import { GameConfig } from '#framework/config/gameConfig';
import { GlobalData } from '#framework/config/globalData';
import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import * as propRecords from '../props/propRecords';
import { gameReturns } from './dailyCount';
import * as daJiangSai from './daJiangSai';
import * as gameList from './gameList';
import * as lobbyRecord from './lobbyRecord';
import * as offers from './offers';
import * as payMode from './payMode';
import { isWeChatIosWhiteList } from './review';
import * as treeSettings from './treeSettings';

const { clearPropRecords, ...dress } = propRecords;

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

/** Everything that the lobby and its features know together. It outlives the lobby's scene. */
export const HallData = {
  ...lobbyRecord,
  ...treeSettings,
  ...gameList,
  ...offers,
  ...payMode,
  ...daJiangSai,
  ...dress,
  isWeChatIosWhiteList,

  _uiInfo: null as Readonly<Record<string, unknown>> | null,
  exchangeShow: false,
  isActiveNatureBack: false,
  natureBackRed: 0,
  ticketActConfig: {} as TicketActConfig,
  /** By edition id. The skins' bundles fill it. */
  platfromConfig: {} as Record<number | string, unknown>,

  /** The features that the server has switched on. */
  getUIInfo(): Readonly<Record<string, unknown>> {
    return this._uiInfo ?? {};
  },
  setUIInfo(info?: Readonly<Record<string, unknown>> | null): void {
    this._uiInfo = info ?? null;
  },

  getExchangeShowVisivle(): boolean {
    return this.exchangeShow;
  },
  setExchangeShowVisivle(isShown: boolean): void {
    this.exchangeShow = isShown;
  },

  getActiveNatureBack(): boolean {
    return this.isActiveNatureBack;
  },
  setActiveNatureBack(isActive: boolean): void {
    this.isActiveNatureBack = isActive;
  },

  getNatureBackRed(): number {
    return this.natureBackRed;
  },
  setNatureBackRed(count: number): void {
    this.natureBackRed = count;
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
  enterGameId: 0,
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
    return this.enterGameId;
  },
  setEnterGameId(id: number): void {
    this.enterGameId = id;
  },
  /** How often he came back from a game today. */
  getGameSceneToLobbyCount(): number {
    return gameReturns.stored();
  },

  lobbyVipLv: -1,
  playAwardDataInfo: {} as PlayAwardData,

  /** -1 until the server has told it. */
  getLobbyVipLv(): number {
    return this.lobbyVipLv;
  },
  setLobbyVipLv(level: number): void {
    this.lobbyVipLv = level;
  },

  getPlayAwardData(): PlayAwardData {
    return this.playAwardDataInfo;
  },
  setPlayAwardData(data: PlayAwardData): void {
    this.playAwardDataInfo = data;
  },

  slots: {} as Record<string, unknown>,

  getData(name: string): unknown {
    return this.slots[name];
  },
  setData(name: string, value: unknown): void {
    this.slots[name] = value;
  },

  /** Forgets the player, who goes back to the login. */
  clear(): void {
    clearPropRecords();
    lobbyRecord.setLobbyUserAwardInfo({});
    daJiangSai.setDaJiangSaiInfo(null);
    this.setUIInfo(null);
    this.setLobbyVipLv(-1);
    this.setEnterGameId(0);
    this.setActiveNatureBack(false);
    this.setNatureBackRed(0);
    this.setPlayAwardData({});
    this.slots = {};
  },
};

declare module '#framework/hall' {
  interface HallServices {
    HallData: typeof HallData;
  }
}

Hall.add('HallData', HallData);
