import { type Bytes, ProtocolBistream } from '../streams/ProtocolBistream';
import { ProtocolBostream } from '../streams/ProtocolBostream';
import type { Field } from './fields';
import { type FieldsOf, type Layout, layout, type Part } from './layout';
import type { Given } from './Message';

/** Every body is written here and then copied out at its true length. */
const scratch = new ProtocolBostream();

/** A record with a hand-written little-endian body, which its class's layout reads and writes. */
export class HandWritten {
  static readonly body: Layout<unknown> = layout();

  constructor(fields?: object | null, reader?: ProtocolBistream) {
    layoutOf(this).start(this);
    this._super(fields, reader);
  }

  /** Reads the body from the reader, or from the bytes when there is none. A class may override it. */
  bistream(bytes?: Bytes, reader = new ProtocolBistream(bytes)): ProtocolBistream {
    layoutOf(this).read(reader, this);
    return reader;
  }

  /** Writes the body. A class may override it. */
  bostream(writer = new ProtocolBostream()): ProtocolBostream {
    layoutOf(this).write(writer, this);
    return writer;
  }

  /** Fields that the body does not reach hold their first values afterwards, never earlier ones. */
  unpack(body: Bytes): void {
    layoutOf(this).start(this);
    this._super(null, new ProtocolBistream(body));
  }

  /** Given fields go over the first values, the class's ids over both, and the reader's body over all. */
  protected _super(fields?: object | null, reader?: ProtocolBistream): void {
    Object.assign(this, fields);
    this.takeIds();
    if (reader) this.bistream(undefined, reader);
  }

  protected takeIds(): void {}

  protected bodyBytes(): Uint8Array {
    scratch.clean();
    return this.bostream(scratch).getBuff();
  }
}

const layoutOf = (message: HandWritten) => (message.constructor as typeof HandWritten).body;

/** What a declared class offers beside the statics that it adds itself. */
export interface HandWrittenClass<Base, Fields> {
  new (fields?: Given<Fields> | null, reader?: ProtocolBistream): Base & Fields;
  readonly body: Layout<Fields>;
}

/** The base of a record class that stands inside messages and has no id of its own. */
export function structure<const Parts extends readonly Part[]>(
  ...parts: Parts
): HandWrittenClass<HandWritten, FieldsOf<Parts>> {
  return class extends HandWritten {
    static override readonly body = layout(...parts);
  } as never;
}

/** A record or message of a class of its own inside a message. A message without it cannot be packed. */
export function nested<T extends HandWritten>(
  type: new (fields?: any, reader?: ProtocolBistream) => T,
): Field<T, undefined> {
  return {
    first: () => undefined,
    read: from => new type(null, from),
    write(to, value) {
      if (!value) throw new TypeError(`a ${type.name} is missing`);
      (value instanceof type ? value : new type(value)).bostream(to);
    },
  };
}
