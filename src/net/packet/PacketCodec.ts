import { describeMessage } from '../log';
import type { GameMessage, Message, MessageClass } from '../messages/Message';
import { CarrierId, Processid } from '../messages/Processid';
import type { ProtocolRegistry } from '../messages/ProtocolRegistry';
import { BufferBlock } from '../streams/BufferBlock';
import { LONGEST_BODY } from '../streams/ProtocolBistream';
import { Encrytion } from './Encrytion';
import { PacketFlag, PacketHeadLength, readFlowHead, readHead, writeFlowHead, writeHead } from './packetHead';

/** What a packet's header tells of its message; the relay's names no application. */
type Head = { processid: number; xyid: number; appid?: number };

/** A carrier under each of the spellings that its definitions know. */
type Carrier = Message & { cmd_id?: number; cmdId?: number; cmdid?: number; message?: Uint8Array };

/** Processes whose carriers hold in-game messages; under the desktop shell the way out is the link server's. */
const GAME_PROCESSES: readonly number[] = [Processid.srs, Processid.game, Processid.game140];

export interface Received {
  protocol: Message;
  /** The message came inside a carrier and is raised by its command id. */
  isGameProtocol: boolean;
}

/** One buffer serves every packet of every link; each is read to its end before the next arrives. */
const received = new BufferBlock();

function take(packet: ArrayBuffer | Uint8Array, headLength: number): Uint8Array | undefined {
  received.clean();
  received.insert(packet);
  if (received.getBound() >= headLength) return received.valid();
  console.error(`数据包长度不足 ${received.getBound()}`);
  return undefined;
}

/** Turns messages into packets and packets into messages, for one side of one link. */
export class PacketCodec {
  /** The process of the desktop shell's packets, which name none. */
  relayProcess: number = Processid.srs;
  /** The game whose messages the carriers of this link hold; without one the registry's current game. */
  gameId?: number;

  constructor(
    private readonly registry: ProtocolRegistry,
    readonly cipher = new Encrytion(),
    private readonly side: 'client' | 'server' = 'client',
  ) {}

  /** The packet, or nothing when the message can't be packed. A `plain` body stays readable on the wire. */
  encode(message: Message, plain = false): Uint8Array | undefined {
    const body = this.pack(message, this.registry.getProtocol(Processid.game, CarrierId.toClient));
    if (!body) return undefined;
    const packet = new Uint8Array(PacketHeadLength.base + body.length);
    writeHead(packet, {
      flag: PacketFlag.verPb | (plain ? PacketFlag.none : PacketFlag.encrypt),
      length: body.length,
      xyid: message.xyid,
      processid: message.processid,
      appid: message.appid || this.registry.getProcess2Appid(message.processid),
    });
    const target = packet.subarray(PacketHeadLength.base);
    if (plain) target.set(body);
    else this.cipher.encrypt(body, target);
    return packet;
  }

  /** The packet in the form of the desktop shell's relay. */
  encodeFlow(message: Message): Uint8Array | undefined {
    const body = this.pack(message, this.registry.getProtocolCef(Processid.game, CarrierId.toClient));
    if (!body) return undefined;
    const packet = new Uint8Array(PacketHeadLength.base_flow + body.length);
    writeFlowHead(packet, { length: body.length, xyid: message.xyid });
    this.cipher.encrypt(body, packet.subarray(PacketHeadLength.base_flow));
    return packet;
  }

  /** The packet's message, or nothing when it can't be read. */
  decode(bytes: ArrayBuffer | Uint8Array): Received | undefined {
    const packet = take(bytes, PacketHeadLength.base);
    if (!packet) return undefined;
    const head = readHead(packet);
    const sent = packet.subarray(PacketHeadLength.base, PacketHeadLength.base + head.length);
    // Byte fields of the message are views of its body, which therefore can't stay in the shared buffer.
    const body = head.flag & PacketFlag.encrypt ? this.cipher.decrypt(sent) : sent.slice();
    return this.read(this.registry.getProtocol(head.processid, head.xyid), head, body);
  }

  /** The message of a packet of the desktop shell's relay. */
  decodeFlow(bytes: ArrayBuffer | Uint8Array): Received | undefined {
    const packet = take(bytes, PacketHeadLength.base_flow);
    if (!packet) return undefined;
    const { length, xyid } = readFlowHead(packet);
    const processid = this.relayProcess === Processid.game140 ? Processid.game : this.relayProcess;
    const sent = packet.subarray(PacketHeadLength.base_flow, PacketHeadLength.base_flow + length);
    let type = this.registry.getProtocolCef(processid, xyid);
    // A client sends messages of both processes at any time.
    if (this.side === 'server') type ??= this.registry.getProtocolCef(Processid.game, xyid);
    return this.read(type, { processid, xyid }, this.cipher.decrypt(sent));
  }

  private pack(message: Message, toClient: MessageClass | undefined): Uint8Array | undefined {
    try {
      const inGame = this.side === 'server' && 'packIn' in message;
      const body = inGame ? (message as GameMessage).packIn(toClient) : message.pack();
      if (body.length <= LONGEST_BODY) return body;
      console.error('pack err', describeMessage(message), `${body.length} bytes do not fit a packet`);
    } catch (error) {
      console.error('pack err', describeMessage(message), error);
    }
    return undefined;
  }

  private read(type: MessageClass | undefined, head: Head, body: Uint8Array): Received | undefined {
    if (!type) {
      console.warn(`未找到协议结构 processid = ${head.processid} xyid = ${head.xyid}  `);
      return undefined;
    }
    const protocol = new type();
    try {
      protocol.unpack(body);
    } catch (error) {
      console.error('解析协议失败 可能是服务端不支持 protobuff', describeMessage(protocol), error);
      return undefined;
    }
    const carrier = this.side === 'client' ? CarrierId.toClient : CarrierId.toServer;
    const carries = head.xyid === carrier && GAME_PROCESSES.includes(head.processid);
    return carries ? this.open(protocol, head.appid) : { protocol, isGameProtocol: false };
  }

  /** Takes the in-game message out of its carrier. */
  private open(carrier: Carrier, appid?: number): Received | undefined {
    const cmdid = carrier.cmd_id ?? carrier.cmdId ?? carrier.cmdid;
    const type = this.registry.getGameProtocol(cmdid!, this.gameId);
    if (!type) {
      console.warn(`未找到游戏协议结构 cmd_id = ${cmdid} `, describeMessage(carrier));
      return undefined;
    }
    const protocol = new type();
    if (appid !== undefined) Object.assign(protocol, { cmdId: cmdid, appid });
    try {
      protocol.unpack(carrier.message!);
    } catch (error) {
      const both = [protocol, carrier].map(describeMessage);
      console.error('解析游戏协议失败 请确认本条协议结构是否有问题', ...both, error);
      return undefined;
    }
    return { protocol, isGameProtocol: true };
  }
}
