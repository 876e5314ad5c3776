import { Connect, connect } from '#net/connection/Connect';
import type { ReplyCallback } from '#net/connection/requests';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { Processid } from '#net/messages/Processid';
import { atEachLogin } from '../login/atEachLogin';
import { LoginType } from '../login/codes';
import { LoginManager } from '../login/LoginManager';
import { visitState, visitTimer } from '../visit';

const { MSGID, RespPlayerConnect } = SrsProtocol;

/** Milliseconds until a lost link is opened again. Each further try comes after twice the time, up to the longest. */
const FIRST_PAUSE = 3000;
const LONGEST_PAUSE = 60_000;

const links: LinkComp[] = [];
atEachLogin.add(() => {
  for (const link of links) link.renew();
});

/** The link to a service, with what that hears on the connection of its name from the answer to the link's login on. */
export abstract class LinkComp {
  /** Owns the listeners on the connection. */
  protected abstract readonly owner: string;
  protected readonly connect: Connect;
  /** The listeners are in place. */
  protected _isInit = false;
  private isRefused = false;
  private readonly kept = visitState(() => ({ isOpen: false, srsUrl: '', pause: FIRST_PAUSE }));
  private readonly nextTry = visitTimer();

  constructor(readonly name: string) {
    this.connect = Connect.new(name);
    links.push(this);
  }

  /**
   * Opens the link at a gateway of its own, with the lobby's session, in the place of one that is open. It is opened
   * again whenever it is lost, and with each login in the lobby.
   */
  open(srsUrl = ''): void {
    // The login would take the lobby's gateway for its own, which then ends the lobby's link.
    if (!srsUrl) return;
    Object.assign(this.kept, { isOpen: true, srsUrl });
    this.nextTry.stop();
    const login = LoginManager.getInstance(this.name);
    login.setConfig({ srsUrl });
    login.login(LoginType.session);
    // Last, so that the gateway's answers reach the service in the place of the link's login.
    this.init();
  }

  renew(): void {
    if (this.kept.isOpen) this.open(this.kept.srsUrl);
  }

  /** The link's end, which the caller sees to, is meant to last. */
  leave(): void {
    this.kept.isOpen = false;
    this.nextTry.stop();
  }

  private onClose(): void {
    const { kept } = this;
    if (!kept.isOpen || this.isRefused) return;
    this.renewAfter(kept.pause);
    kept.pause = Math.min(2 * kept.pause, LONGEST_PAUSE);
  }

  /** While the lobby's link may be dead, too, the player may be elsewhere. Its next login renews this one as well. */
  private renewAfter(pause: number): void {
    this.nextTry.after(pause, () => {
      if (connect.socket?.isInDoubt) this.renewAfter(FIRST_PAUSE);
      else if (connect.socket?.isLoggedIn) this.renew();
    });
  }

  init(): void {
    if (this._isInit) return;
    this._isInit = true;
    const { connect, owner } = this;
    connect.clearByKValue(owner);
    connect.onNew(Processid.srs, MSGID.MSGID_PLAYERDATA, this, this.onPlayerData, owner);
    connect.onNew(Processid.srs, MSGID.MSGID_RESPPLAYERPLUSDATA, this, this.onPlayerPlusData, owner);
    connect.onNew(Processid.srs, MSGID.MSGID_REPORTSRSERR, this, this.onSrsErr, owner);
    this.on('socket', 'close', this.onClose);
    this.listen();
  }

  /** The next `init` listens anew; until then the listeners stay. */
  clear(): void {
    this._isInit = false;
  }

  onPlayerData({ flag }: { flag: number }): void {
    this.isRefused = flag !== RespPlayerConnect.FLAG.SUCCESS;
    if (this.isRefused) return this.onRefused(flag);
    this.kept.pause = FIRST_PAUSE;
    this.onLogin();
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
