/*
 * Runs a link through the desktop shell, with frames in the relay's short format. The handshake
 * asks for the encryption version, then the key, and a key that is accepted leads straight to the
 * login. Until the login succeeds, incoming frames are looked up as the link server's, afterwards
 * as the game's; that switch lives in the shared protocolManager.
 */
import { GlobalData } from '#framework/config/globalData';
import { Socket } from '../connection/Socket';
import { ENCRYPT_VERSION } from '../connection/SocketBase';
import { withoutQuery } from '../log';
import type { Message } from '../messages/Message';
import { Processid } from '../messages/Processid';
import { protocolManager } from '../messages/ProtocolManager';
import { HallRelayProtocol } from './messages/HallRelayProtocol';
import { SocketBaseCef } from './SocketBaseCef';

const { EncryptVer, HeartBeat, ReqKey, ReqPlayerConnect, RespKey, RespPlayerConnect } = HallRelayProtocol;

/** The transport inside the desktop shell. Its relay has a handshake of its own, which ends with the login. */
export class SocketCEF extends Socket {
  private relay?: SocketBaseCef;

  /** A new transport for every link. */
  static override new(name = 'def'): SocketCEF {
    return new SocketCEF(name);
  }

  override connect(url: string): void {
    console.log('CEF-connect：', withoutQuery(url));
    try {
      super.connect(url);
      // open() has to have set `relay` by now; the shell is told to connect only after the base
      // class has done its part.
      this.relay?.connect();
    } catch (error) {
      console.log('try connect fail', error);
      this.onCatch();
    }
  }

  /** The relay's packets name no process: they are the link server's until the player is at his table. */
  override reset(): void {
    super.reset();
    protocolManager.processid = Processid.srs;
  }

  override reqEncryptVer(): void {
    this.notify(new EncryptVer({ version: ENCRYPT_VERSION }));
  }

  override reqKey(): void {
    this.notify(new ReqKey());
  }

  override respKey(answer: { aeskey: Uint8Array }): boolean {
    const taken = super.respKey(answer);
    // A refused key must not be followed by a login.
    if (taken) this.reqPlayerConnect();
    return taken;
  }

  reqPlayerConnect(): void {
    const { numid, rid, areaid } = GlobalData;
    // For numid 42 these are the 12 bytes of "SESSIONID@42".
    const session_id = new TextEncoder().encode(`SESSIONID@${numid}`);
    this.notify(new ReqPlayerConnect({ session_id, roomid: rid, areaid, numid }));
  }

  protected override open(): SocketBaseCef {
    return (this.relay = new SocketBaseCef());
  }

  protected override encode(message: Message): Uint8Array | undefined {
    return protocolManager.encode_flow(message, this.name);
  }

  protected override decode(frame: Uint8Array) {
    return protocolManager.decode_flow(frame, this.name);
  }

  protected override linkHeartbeat(): Message {
    return new HeartBeat();
  }

  protected override followLinkServer(message: Message): boolean {
    if (message instanceof EncryptVer) this.respEncryptVer(message);
    else if (message instanceof RespKey) this.respKey(message);
    else {
      // The login's answer is followed here but still returns false, like any other message; only
      // the two key-exchange answers return true.
      const atTable = message instanceof RespPlayerConnect && this.followLogin(message);
      if (atTable) protocolManager.processid = Processid.game;
      return false;
    }
    return true;
  }
}
