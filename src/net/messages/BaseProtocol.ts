import type { MessageFields, Package } from './catalogueTypes';
import type { Given } from './Message';
import { Processid } from './Processid';
import { decode, encode, type MessageType, messageType } from './protobuf';

const NO_FIELDS: MessageType = { fields: [], byId: new Map() };

/** The base of service messages with a Protocol Buffers body. */
export class BaseProtocol {
  static processid?: number;
  static xyid = 0;
  static readonly type = NO_FIELDS;
  /** What a new message holds before the given fields. */
  static readonly defaults: object = {};

  declare processid: number;
  declare xyid: number;
  declare appid?: number;
  declare askid?: number;

  constructor(fields?: object | null) {
    const { defaults, processid, xyid } = classOf(this);
    Object.assign(this, defaults, fields, { processid, xyid });
  }

  pack(): Uint8Array {
    return encode(classOf(this).type, this);
  }

  /** A field that the body lacks keeps the message's value, or becomes empty. */
  unpack(body: Uint8Array): void {
    if (this.processid === Processid.game140) this.processid = Processid.game;
    decode(classOf(this).type, body, this);
  }
}

const classOf = (message: BaseProtocol) => message.constructor as typeof BaseProtocol;

export interface ProtobufMessageClass<Fields> {
  new (fields?: Given<Fields> | null): BaseProtocol & Fields;
  processid?: number;
  xyid: number;
}

/** Declares messages whose bodies a package of the catalogue defines. */
export function protobufMessages<const P extends Package>(from: P, processid?: number) {
  return <Path extends keyof P & string>(
    path: Path,
    xyid: number,
    defaults: Given<MessageFields<P, Path>> = {},
  ): ProtobufMessageClass<MessageFields<P, Path>> =>
    class extends BaseProtocol {
      static override processid = processid;
      static override xyid = xyid;
      static override readonly type = messageType(from, path);
      static override readonly defaults = defaults;
    } as never;
}
