import { TK_ID } from '#framework/analytics/ids';
import { ByteToDimString } from '#framework/text/gbk';
import { Connect } from '#net/connection/Connect';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { Processid } from '#net/messages/Processid';
import { toolController } from '#net/roomTree/toolController';
import { ToolProtocol } from '#net/services/ToolProtocol';
import type { WxBtnInfo } from '#platform/weChat/wxLogin';
import { UserData } from '../userData';
import { atEachLogin } from './atEachLogin';
import { UserType } from './codes';
import { GatewayLink, NO_ANSWER } from './GatewayLink';
import { loginChannel } from './loginChannel';
import { LoginData } from './loginData';
import { EventName, loginBus, ModuleName } from './loginEvents';
import { loginRequest } from './loginRequest';
import { reportLogin } from './reportLogin';

const { MSGID, ReqPlayerPlusData, RespPlayerConnect } = SrsProtocol;

type Reply = InstanceType<typeof RespPlayerConnect>;

/** The gateway's answer to a refused login, with its message as text. */
export type RefusedReply = Omit<Reply, 'msg'> & { msg: string };

/** A success brings nothing else. Flag -1: no answer came. */
export type LoginCallback = (success: boolean, flag?: number, message?: string, reply?: RefusedReply) => void;

/** What a manager hands to the component that is to log in. */
export interface LoginOrder {
  account?: string | null;
  psw?: string | null;
  userType?: UserType;
  callback: LoginCallback;
  /** Where the WeChat login button stands. */
  wxBtnInfo?: WxBtnInfo;
}

export const NO_LINK = '连接失败，请检查您的网络';

/** One way to log in at a gateway. */
export abstract class BaseComp extends GatewayLink {
  curLoginType: UserType = UserType.userid;
  account?: string;
  psw?: string;
  /** Before a partner login his session there; after a login the session that the gateway gave. */
  _session?: ArrayLike<number> | null;
  _numid?: number;
  _loginExt?: Uint8Array;
  /** The signature of a WeChat web login. */
  _wxSvrSession?: string;

  isLogin = false;
  /** Another device has taken the player from this one. */
  isDisplaced = false;
  /** No login has succeeded yet. */
  _isFirstLogin = true;
  _isInit = false;
  /** The login waits for the old link's end. */
  _isContinueLgoin = false;
  /** What sends the login request, once the link has its key. */
  _connectSrsCB?: () => void;
  _loginCB?: LoginCallback;

  /** The error with which the gateway reports a login from elsewhere. */
  squeezeAccount = 4;

  abstract login(order: LoginOrder): void;

  /** Listens on the connection, in the place of the component that did so before. */
  init(): void {
    if (this._isInit) return;
    this._isInit = true;
    const connect = Connect.new(this.name);
    this.connect = connect;
    connect.clearByKValue(ModuleName);
    connect.on('socket', 'close', this, this.onConnectClose, ModuleName);
    const { srs } = Processid;
    connect.on(srs, MSGID.MSGID_RESPKEY, this, this.onRespKey, ModuleName);
    connect.on(srs, MSGID.MSGID_PLAYERDATA, this, this.onPlayerData, ModuleName);
    connect.on(srs, MSGID.MSGID_RESPPLAYERPLUSDATA, this, this.onPlayerPlusData, ModuleName);
    connect.on(srs, MSGID.MSGID_REPORTSRSERR, this, this.onSrsErr, ModuleName);
  }

  /** Back to the initial state. The connection's other listeners go too. */
  clear(): void {
    this.clearReconnectOverTimer();
    this.connect?.clearAll();
    this.connect = this._connectSrsCB = this._loginCB = undefined;
    this.account = this.psw = this._wxSvrSession = this._loginExt = undefined;
    this._isInit = this.isLogin = this._isContinueLgoin = this.isNeedConnect = this.isDisplaced = false;
    this._isFirstLogin = true;
    this._reConnectTimes = 0;
    this.squeezeAccount = 4;
    this.curLoginType = UserType.userid;
  }

  /** Logs in on a new link. The lobby's old one has to end first; `onConnectClose` then goes on. */
  protected loginOnNewLink(step: () => void): void {
    this._connectSrsCB = step;
    this._isContinueLgoin = this.isLobby && this.isLinked;
    if (this.isLinked) this.connect?.close();
    if (!this._isContinueLgoin) this.connectSrs(step);
  }

  autoReLogin(): void {
    this._isContinueLgoin = false;
    if (this._connectSrsCB) this.connectSrs(this._connectSrsCB);
  }

  connectSrs(step: () => void): void {
    this._connectSrsCB = step;
    this.openLink();
  }

  onRespKey(): void {
    this._connectSrsCB?.();
  }

  srsLogin(): void {
    if (this.curLoginType !== UserType.session) {
      UserData.clearSkData();
      UserData.lastLoginType = this.curLoginType;
    }
    this.connect?.send(this.reqPlayerData());
  }

  reqPlayerData() {
    return loginRequest(this);
  }

  onPlayerData(reply: Reply): void {
    if (reply.flag === RespPlayerConnect.FLAG.SUCCESS) this.onAccepted(reply);
    else this.onRefused(reply);
  }

  private onAccepted(reply: Reply): void {
    this.clearReconnectOverTimer();
    this.isNeedConnect = true;
    this._isFirstLogin = false;
    this._reConnectTimes = 0;
    UserData.setData(reply);
    LoginData.setLoginExtInfo(reply.numid, reply.ext);
    this.reqPlayerPlusData();
    if (this.isLobby) {
      // What an earlier link has begun doesn't go on here.
      toolController.treeArray = undefined;
      for (const begin of atEachLogin) begin();
    }
    this._loginCB?.(true);
    this._session = reply.sessionid;
    this._numid = reply.numid;
    this._loginExt = reply.ext;
    this.isLogin = true;
    this.saveLastLoginInfo();
    if (this.isLobby) toolController.getTreeList();
  }

  /** The transport ends the link. */
  private onRefused(reply: Reply): void {
    const msg = reply.msg.length ? ByteToDimString(reply.msg) : '';
    // Whoever hears of it may log in anew at once.
    this._session = this.account = this.psw = undefined;
    this._loginCB?.(false, reply.flag, msg, Object.assign(reply as object as RefusedReply, { msg }));
  }

  reqPlayerPlusData(): void {
    this.connect?.send(new ReqPlayerPlusData());
  }

  onPlayerPlusData({ ppd }: InstanceType<typeof SrsProtocol.RespPlayerPlusData>): void {
    if (ppd) UserData.setPlusData(ppd);
    this.saveLastSessionInfo();
    loginChannel.HandleMsg('playerPlusData');
  }

  saveLastLoginInfo(): void {
    LoginData.setLastLoginInfo(this.curLoginType, this.account, this.psw, this._session, this._numid);
  }

  saveLastSessionInfo(): void {
    LoginData.setSessionLoginInfo(UserData.userId, this._loginExt);
  }

  /** The end of the link that follows is to stay silent. */
  onSrsErr({ flag }: { flag: number }): void {
    if (flag !== this.squeezeAccount) return;
    this.isNeedConnect = false;
    this.isDisplaced = true;
    this._loginCB = () => {};
    loginBus.emit(EventName.OTHER_LOGIN);
  }

  reqCurrencyInfo(gameid: number, callback?: (answer: { purse: number }) => void): void {
    this.connect?.send(new ToolProtocol.ReqCurrencyInfo({ gameid }), answer => {
      UserData.sr = answer.purse;
      callback?.(answer);
    });
  }

  onConnectClose(): void {
    reportLogin(TK_ID.ZW_TK_EVENT_LOBBY_RELINK_BEGIN, `大厅断线重连srs name:${this.name}`);
    if (this.connect) this.connect.socket = undefined;
    // The other links are opened again by those who use them.
    if (!this.isLobby) return;
    if (this._isContinueLgoin) this.autoReLogin();
    else if (!this._isFirstLogin && this.isNeedConnect) this._onReConnect();
    else this._loginCB?.(false, NO_ANSWER, NO_LINK);
  }
}
