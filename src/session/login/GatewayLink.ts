import { later } from '#engine';
import { Connect } from '#net/connection/Connect';
import { WsStatus } from '#net/messages/Processid';
import { UserType } from './codes';
import { EventName, loginBus, type ReconnectNotice } from './loginEvents';
import { LoginErrorCodeMsg } from './refusals';
import { ServerConfig } from './serverConfig';

/** Logs in with the session, and gives the component that does it: from then on it has the link. */
export type ReLogin = (
  userType: UserType,
  callback: (success: boolean, flag?: number) => void,
) => GatewayLink | undefined;

export interface LinkConfig {
  /** The gateway's address. */
  srsUrl?: string;
}

/** Milliseconds from one attempt to reconnect to the next; the first comes at once. */
const RECONNECT_PAUSE = 2500;
const MOST_RECONNECTS = 10;

/** Milliseconds of silence after which a link that has not logged in yet counts as lost. */
const LONGEST_SILENCE = 10_000;

export const NO_ANSWER = -1;

/** Tells the player that there is no link for him, nor will there be one. */
export const tellLinkLost = (): void =>
  void loginBus.emit(EventName.RE_CONNECT_UI, {
    success: false,
    isLast: true,
    rConnetTimes: MOST_RECONNECTS,
  });

/** The link below a login: how it is opened, and opened again when it is lost. */
export abstract class GatewayLink {
  /** Of the connection. Only a session login has one of its own; every other is the lobby's. */
  name = 'def';
  connect?: Connect;
  baseConfig: LinkConfig = {};

  /** A link that ends is to be opened again. */
  isNeedConnect = false;
  onReLoginCB?: ReLogin;
  _reConnectTimes = 0;
  _reconnectTimeOutNum?: ReturnType<typeof setTimeout>;
  private openingTimer?: ReturnType<typeof setTimeout>;

  abstract onConnectClose(): void;

  /** Ends the link and forgets the connection, whose listeners stay. */
  connectClose(): void {
    this.clearReconnectOverTimer();
    this.connect?.close();
    this.connect = undefined;
  }

  setConfig(config?: LinkConfig): void {
    if (config) this.baseConfig = config;
  }

  onReLogin(reLogin: ReLogin): void {
    this.onReLoginCB = reLogin;
  }

  protected openLink(): void {
    this.connect ??= Connect.new(this.name);
    try {
      this.connect.connect(this.baseConfig.srsUrl || ServerConfig.srsUrl!);
      this.limitOpening();
    } catch (error) {
      console.error(error);
      later(() => this.onConnectClose());
    }
  }

  /**
   * A browser tries for minutes at an address that swallows all packets, and waits for ever at a silent gateway. But a
   * login takes several answers, and on a slow line each has its time.
   */
  private limitOpening(time = LONGEST_SILENCE): void {
    const socket = this.connect?.socket;
    this.clearReconnectOverTimer();
    this.openingTimer = setTimeout(() => {
      if (!socket || socket.isLoggedIn) return;
      const left = socket.lastSign + LONGEST_SILENCE - Date.now();
      if (left > 0) this.limitOpening(left);
      else socket.close();
    }, time);
  }

  /** One attempt. When it fails, the end of its link leads to the next. */
  _onReConnect(): void {
    const notice: ReconnectNotice = { success: false, isLast: false, rConnetTimes: this._reConnectTimes };
    loginBus.emit(EventName.RE_CONNECT_UI, notice);
    // Whoever heard it may have logged in or given up by himself.
    if (this.isLinked || !this.isNeedConnect) return;
    if (this._reConnectTimes > MOST_RECONNECTS) {
      this._reConnectTimes = 0;
      return tellLinkLost();
    }
    const attempt = () => {
      const comp = this.onReLoginCB?.(UserType.session, (success, flag) =>
        this.onReConnected(notice, comp, success, flag),
      );
    };
    this._reConnectTimes++;
    this.clearReconnectOverTimer();
    if (this._reConnectTimes === 1) attempt();
    else this._reconnectTimeOutNum = setTimeout(attempt, RECONNECT_PAUSE);
  }

  private onReConnected(
    notice: ReconnectNotice,
    comp: GatewayLink | undefined,
    success: boolean,
    flag = NO_ANSWER,
  ): void {
    const tip = LoginErrorCodeMsg[flag];
    if (success) {
      Object.assign(notice, { success, rConnetTimes: 0 });
    } else if (tip) {
      if (comp) comp.isNeedConnect = false;
      const rConnetTimes = this._reConnectTimes;
      Object.assign(notice, { isLast: true, rConnetTimes, tip, isBackLoginLayer: true });
    } else {
      return;
    }
    this.connect?.emit('socketRoom', 'reConnect');
    loginBus.emit(EventName.RE_CONNECT_UI, notice);
  }

  /** Forgets the attempt that waits for its turn, and the limit of the one that runs. */
  clearReconnectOverTimer(): void {
    clearTimeout(this._reconnectTimeOutNum);
    clearTimeout(this.openingTimer);
  }

  protected get isLobby(): boolean {
    return this.name.includes('def');
  }

  /** Another attempt to have the link again is under way or follows. */
  get isReconnecting(): boolean {
    return this.isNeedConnect && this._reConnectTimes > 0;
  }

  /** A link is open or opening. */
  get isLinked(): boolean {
    const socket = this.connect?.socket;
    return socket !== undefined && socket.status !== WsStatus.CLOSED;
  }
}
