import type { WebSocket } from 'ws';
import * as SrsProtocol from '#net/connection/srsMessages';
import * as GameProtocol from '#net/game/gameMessages';
import type { Message } from '#net/messages/Message';
import { bootstrapKeys } from '#net/packet/Encrytion';
import { PacketHeadLength, readFlowHead } from '#net/packet/packetHead';
import * as Relay from '#net/relay/messages/relayMessages';
import * as ToolProtocol from '#net/services/toolMessages';
import { UserType } from '#session/login/codes';
import { PracticeLink } from './PracticeLink';

const { ReqJoinRoom, ReqPlayerAct, ReqPlayerConnect, ReqPlayerLeave } = GameProtocol;
const { kChange2Start, kSitdown } = ReqPlayerAct.Action;
const { FLAG } = Relay.RespPlayerConnect.ENUM;

/** A table asks the lobby's services for its offers and props, in the shell too. No relay leads there. */
const FOR_THE_LOBBY: number[] = [ToolProtocol.ReqAwardInfo.xyid, ToolProtocol.ReqNewPlayerPropsData.xyid];
const isForLobby = (frame: Buffer): boolean =>
  frame.length >= PacketHeadLength.base_flow && FOR_THE_LOBBY.includes(readFlowHead(frame).xyid);

/**
 * The link of a desktop shell. Its page knows the table alone and speaks the relay's messages, so the link translates,
 * and goes the way to the seat in the page's place.
 */
export class RelayLink extends PracticeLink {
  /** The relay's own login names a player and proves nothing: the shell has to bring his `session`. */
  constructor(
    socket: WebSocket,
    private readonly session: Uint8Array,
  ) {
    super(socket, bootstrapKeys.desktopShell);
  }

  protected override encode(message: Message): Uint8Array | undefined {
    const relayed = forPage(message);
    return relayed && this.codec.encodeFlow(relayed);
  }

  protected override decode(frame: Buffer): Message | undefined {
    if (isForLobby(frame)) return undefined;
    const message = this.codec.decodeFlow(frame)?.protocol;
    return message && forGateway(message);
  }

  protected override take(message: Message): void {
    if (message instanceof Relay.ReqPlayerConnect) this.goToTable(message.roomid);
    else super.take(message);
  }

  private goToTable(room_id: number): void {
    const { session } = this;
    // A shell names no device, and its player buys nothing there: his session stands for one.
    const identify = Buffer.from(Buffer.from(session).toString('hex'));
    const login = { usertype: UserType.session, password: session, identify };
    this.onMessage(new SrsProtocol.ReqPlayerConnect(login));
    this.onMessage(new ReqJoinRoom({ room_id, hardware_flag: 0 }));
    this.onMessage(new ReqPlayerAct({ action: kSitdown }));
    this.onMessage(new ReqPlayerConnect({ session_id: session }));
  }
}

function forGateway(message: Message): Message {
  if (message instanceof Relay.EncryptVer) return new SrsProtocol.EncryptVer({ version: message.version });
  if (message instanceof Relay.ReqKey) return new SrsProtocol.ReqKey();
  if (message instanceof Relay.ReqPlayerLeave) return new ReqPlayerLeave({ type: message.type });
  if (
    message instanceof Relay.ReqPlayerAct &&
    message.m_Action === Relay.ReqPlayerAct.ENUM.ACTION.CHANGETOSTART
  )
    return new ReqPlayerAct({ action: kChange2Start });
  return message;
}

/** Nothing for what the relay has no message for. */
function forPage(message: Message): Message | undefined {
  if ('cmdid' in message) return message;
  if (message instanceof SrsProtocol.EncryptVer) return new Relay.EncryptVer({ version: message.version });
  if (message instanceof SrsProtocol.RespKey)
    return new Relay.RespKey({ m_len1: message.aeskey.length, aeskey: message.aeskey });
  if (message instanceof SrsProtocol.RespPlayerConnect && message.flag)
    return new Relay.RespPlayerConnect({ flag: FLAG.ERRUSER });
  if (message instanceof GameProtocol.RespPlayerConnect)
    return new Relay.RespPlayerConnect({ flag: message.flag ? FLAG.ERRROOMID : FLAG.SUCCEED });
  if (message instanceof GameProtocol.PlayerLeaveEx_ToClient)
    return new Relay.PlayerLeaveEx_ToClient({ m_szText: message.text });
}
