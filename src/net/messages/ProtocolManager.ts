import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { bootstrapKeys, Encrytion } from '../packet/Encrytion';
import { PacketCodec, type Received } from '../packet/PacketCodec';
import type { Message } from './Message';
import { Processid } from './Processid';
import { ProtocolRegistry } from './ProtocolRegistry';

/** The request for using a prop; callers still address it to process 1, where the server no longer takes it. */
const USE_PROPS = 11052;

/** The client's registry of messages together with the codec of each of its links. */
export class ProtocolManager extends ProtocolRegistry {
  static readonly instance = new ProtocolManager();

  /** The process under which the relay's packets are read. */
  processid: number = Processid.srs;

  private readonly links = new Map<string, PacketCodec>();
  private current?: PacketCodec;

  /** Inside the desktop shell, links start on a key of their own and its relay's carriers go out. */
  get desktopShell(): boolean {
    return pcFrame.PLATFORM === Platform.CEF;
  }

  /** Gives the connection a new cipher at the bootstrap key. */
  init(name: string): void {
    const key = this.desktopShell ? bootstrapKeys.desktopShell : bootstrapKeys.direct;
    this.current = new PacketCodec(this, new Encrytion(key));
    this.links.set(name, this.current);
  }

  /** False when the key has a length that AES doesn't know: the connection can't go on. */
  setKey(key: ArrayLike<number>, name: string): boolean {
    return this.link(name).cipher.setKey(key);
  }

  /** Back to the bootstrap key. */
  reset(name: string): void {
    (this.links.get(name) ?? this.current)?.cipher.resetKey();
  }

  encode(message: Message, name: string): Uint8Array | undefined {
    this.fixOldProtobuf(message);
    return this.link(name).encode(message);
  }

  encode_flow(message: Message, name: string): Uint8Array | undefined {
    return this.link(name).encodeFlow(message);
  }

  decode(packet: ArrayBuffer | Uint8Array, name: string): Received | undefined {
    return this.link(name).decode(packet);
  }

  decode_flow(packet: ArrayBuffer | Uint8Array, name: string): Received | undefined {
    const link = this.link(name);
    link.relayProcess = this.processid;
    return link.decodeFlow(packet);
  }

  fixOldProtobuf(message: Message): void {
    if (message.xyid === USE_PROPS && message.processid === Processid.game)
      message.processid = Processid.game140;
  }

  /** The connection's codec, else the one used last, else a new one. */
  private link(name: string): PacketCodec {
    if (!this.links.has(name) && !this.current) this.init(name);
    this.current = this.links.get(name) ?? this.current;
    return this.current!;
  }
}

export const protocolManager = ProtocolManager.instance;
