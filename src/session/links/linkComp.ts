import { Connect } from '#net/connection/Connect';
import type { ReplyCallback } from '#net/connection/requests';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { Processid, WsStatus } from '#net/messages/Processid';
import { LoginType } from '../login/codes';
import { LoginManager } from '../login/LoginManager';

const { MSGID, RespPlayerConnect } = SrsProtocol;

/** Opens the link of that name at a gateway of its own, with the lobby's session. It replaces one that is open. */
export function openLink(name: string, srsUrl?: string): void {
  const login = LoginManager.getInstance(name);
  login.setConfig({ srsUrl });
  login.login(LoginType.session);
}

/** What a service hears on the connection of its name, from the answer to the link's login on. */
export abstract class LinkComp {
  /** Owns the listeners on the connection. */
  protected abstract readonly owner: string;
  protected readonly connect: Connect;
  /** The listeners are in place. */
  protected _isInit = false;
  private isRefused = false;

  constructor(readonly name: string) {
    this.connect = Connect.new(name);
  }

  /** The link has ended, and not because the service refused the player. */
  get isLost(): boolean {
    return !this.isRefused && (this.connect.socket?.status ?? WsStatus.CLOSED) === WsStatus.CLOSED;
  }

  /** Has to follow `openLink`: the gateway's answers then reach the service, in the place of the link's login. */
  init(): void {
    if (this._isInit) return;
    this._isInit = true;
    const { connect, owner } = this;
    connect.clearByKValue(owner);
    connect.onNew(Processid.srs, MSGID.MSGID_PLAYERDATA, this, this.onPlayerData, owner);
    connect.onNew(Processid.srs, MSGID.MSGID_RESPPLAYERPLUSDATA, this, this.onPlayerPlusData, owner);
    connect.onNew(Processid.srs, MSGID.MSGID_REPORTSRSERR, this, this.onSrsErr, owner);
    this.listen();
  }

  /** The next `init` listens anew; until then the listeners stay. */
  clear(): void {
    this._isInit = false;
  }

  onPlayerData({ flag }: { flag: number }): void {
    this.isRefused = flag !== RespPlayerConnect.FLAG.SUCCESS;
    if (!this.isRefused) this.onLogin();
    else this.onRefused(flag);
  }

  // The transport has logged them; a service may have more to do.

  onPlayerPlusData(): void {}

  onSrsErr(): void {}

  protected abstract onLogin(): void;

  /** The transport ends the link. */
  protected abstract onRefused(flag: number): void;

  /** Adds what the service hears beside the gateway. */
  protected listen(): void {}

  protected on(pid: number | 'socket', id: number | string, handler: ReplyCallback): void {
    this.connect.on(pid, id, this, handler, this.owner);
  }
}
