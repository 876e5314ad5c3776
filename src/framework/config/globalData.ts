import { pcFrame } from '../pcFrame';
import { W2AStringWithUrl } from '../text/gbk';
import { Platform } from './platform';

/** Parameters of the page's address under the desktop shell. */
export interface UrlData {
  /** Platform id. */
  ptid: string;
  userid: string;
  /** Session id. */
  ssid: string;
  areaid: string | number;
  areatypeid: string;
  /** Player number. */
  numid: string | number;
  /** Room id, address and port. */
  rid: string;
  rip: string;
  rport: string;
}

/** These parameters alone, with the account in plain text: the shell writes it as percent-escaped GBK. */
export function urlFields(data: Partial<UrlData>): Partial<UrlData> {
  const { ptid, ssid, areaid, areatypeid, numid, rid, rip, rport } = data;
  const userid = pcFrame.PLATFORM === Platform.CEF ? W2AStringWithUrl(data.userid) : data.userid;
  return { ptid, userid, ssid, areaid, areatypeid, numid, rid, rip, rport };
}

/** The stored record to which a replay belongs. */
export interface ReplayInfo {
  gameid: number | string;
  gamename?: string;
  basescore?: number;
  /** The own result; of a private table the players' scores, hand by hand. */
  winLost?: number | number[][];
  // Only of a private table.
  maxRound?: number;
  numid?: number[];
  areaid?: number[];
}

/** Data of the run that outlives the scenes. */
class ProcessData implements UrlData {
  ptid = '';
  userid = '';
  ssid = '';
  areaid: string | number = '';
  areatypeid = '';
  numid: string | number = '';
  rid = '';
  rip = '';
  rport = '';

  /** Room lists by game id. */
  roomInfo: object = {};
  /** Channel id and application id of the room being joined. */
  channelid = 0;
  tempAppId = 0;
  /** The room that the player left for another one; the move animation shows it. */
  lastRoomData: unknown = null;
  /** Other than 0 while a table moves the player one room up (1) or down (-1). */
  downUpFlag = 0;
  /** Prop id of the table background that the player chose. */
  gameBgPropId = 1000;

  /** The replay to play; a game scene starts in replay mode while `fpFile` is set. */
  fpFile: number[] | null = null;
  fpInfo: ReplayInfo | null = null;
  fpRound = 0;

  /** True until the first login, and until the first entry of the lobby, of this run. */
  firstInit = true;
  firstHall = true;

  // This client reads none of these.
  protoHeartTime = 0;
  msgPluginSdk: unknown = null;
  boolPzbyUpgrade = true;

  /** Lobby configurations and controllers by name. */
  hallData: Record<string, unknown> = {};

  setUrlData(data: Partial<UrlData>): void {
    Object.assign(this, urlFields(data));
  }

  addData(name: string, value: unknown): void {
    this.hallData[name] = value;
  }

  getPropConfig(): unknown {
    return this.hallData.PropConfig;
  }

  setTempAppId(appid: number): void {
    this.tempAppId = appid;
  }

  getTempAppId(): number {
    return this.tempAppId;
  }

  setFupanData(file: number[] | null, info: ReplayInfo | null, round: number): void {
    this.fpFile = file;
    this.fpInfo = info;
    this.fpRound = round;
  }

  /** Ends replay mode. */
  clearFupanData(): void {
    this.setFupanData(null, null, 0);
  }
}

export const GlobalData = new ProcessData();
