import { ControllerChannel } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { isWeChatMode } from '#framework/util/builds';
import { bytesToString } from '#framework/util/byteTexts';
import { connect } from '#net/connection/Connect';
import { describeMessage } from '#net/log';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';
import { HEAD_EM, HeadConfig } from './headConfig';

const { ReqPlayerHeadData, XYID } = ToolProtocol;

type HeadReply = ToolProtocol.RespPlayerHeadData;
type Id = number | string;
/** Takes the reply away from the controller, which then neither keeps nor tells anything. */
type Callback = (reply: HeadReply) => void;

const Request = { read: 1, sex: 2, head: 4, nickname: 8, aiHead: 16 } as const;

/** Addresses come with "/" escaped. */
const addressIn = (bytes: ArrayLike<number>): string => bytesToString(bytes).replaceAll('\\', '');

export const headFailure = (flag: number): string => `头像获取失败，请稍后再试（${flag}）`;

type HeadMessages = {
  /** False comes with the reason. */
  updateLobbyHeadInfo: [isDone: boolean, why?: string];
};

/** Reads and changes the player's head, sex and nickname, and knows the picture of every head. */
class LobbyHeadController extends ControllerChannel<HeadMessages> {
  readonly className = 'LobbyHeadController';

  init(): void {
    this.clear();
    connect.on(Processid.tool, XYID.kRespLobbyCustData, this, this.respPlayerHeadInfo, this.className);
  }

  override clear(): void {
    connect.clearByKValue(this.className);
    super.clear();
  }

  reqGetPlayerHeadInfo(areaid: Id, numid: Id, callback?: Callback): void {
    this.send(Request.read, areaid, numid, {}, callback);
  }

  reqChangePlayerSex(areaid: Id, numid: Id, sex: number, callback?: Callback): void {
    this.send(Request.sex, areaid, numid, { sex }, callback);
  }

  reqChangePlayerNickName(areaid: Id, numid: Id, nick: string, callback?: Callback): void {
    this.send(Request.nickname, areaid, numid, { nick }, callback);
  }

  reqChangePlayerHead(areaid: Id, numid: Id, headid: number, url: string, callback?: Callback): void {
    if (headid === HEAD_EM.AI_HEAD) return this.reqChangeAiHead(areaid, numid, headid, url, callback);
    this.send(Request.head, areaid, numid, { headid, url }, callback);
  }

  reqChangeAiHead(areaid: Id, numid: Id, headid: number, url: string, callback?: Callback): void {
    this.send(Request.aiHead, areaid, numid, { headid, url }, callback);
  }

  /** The player's own head: a path in the lobby's bundle, or an address. */
  getSelfHeadPath(sex?: number, headid?: number, url?: string): string {
    if (headid === HEAD_EM.AI_HEAD) return this.getUserHeadPath(sex, headid, UserData.aiHeadUrl);
    return this.getUserHeadPath(sex, headid, headid === HEAD_EM.THIRD_HEAD ? UserData.headUrl : url);
  }

  /** Of any player. The sex makes no difference. */
  getUserHeadPath(_sex?: number, headid = 0, url = ''): string {
    const hasAddress = isWeChatMode() || headid === HEAD_EM.AI_HEAD || headid === HEAD_EM.THIRD_HEAD;
    if (hasAddress && url) return url;
    const { headList } = HeadConfig;
    return (headList[headid] ?? headList[HEAD_EM.DEFAULT_MAN]).res;
  }

  private send(type: number, areaid: Id, numid: Id, fields: object, callback?: Callback): void {
    const player = { areaid: Number(areaid), numid: Number(numid) };
    connect.send(new ReqPlayerHeadData({ askid: 1, ...player, type, ...fields }), callback);
  }

  private respPlayerHeadInfo(reply: HeadReply): void {
    const { flag, headid, numid, sdurl, sex, url } = reply;
    if (flag !== 0 || Number(numid) !== Number(UserData.numid)) {
      this.HandleMsg('updateLobbyHeadInfo', false, headFailure(flag));
      return;
    }
    console.log('更新头像信息：', describeMessage(reply));
    if (sex >= 0) UserData.sex = sex;
    UserData.headid = headid;
    if (headid === HEAD_EM.AI_HEAD) UserData.aiHeadUrl = addressIn(sdurl);
    if (headid === HEAD_EM.THIRD_HEAD) UserData.headUrl = addressIn(url);
    this.HandleMsg('updateLobbyHeadInfo', true);
  }
}

export const lobbyHeadController = new LobbyHeadController();

declare module '#framework/hall' {
  interface HallServices {
    lobbyHeadController: LobbyHeadController;
  }
}

Hall.add('lobbyHeadController', lobbyHeadController);
