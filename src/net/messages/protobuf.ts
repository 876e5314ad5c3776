import protobuf from 'protobufjs/minimal.js';
import type { FieldRow, Package, Rule, Scalars } from './catalogueTypes';

// Without its Long class the library gives 64-bit fields as plain numbers, which is what every reader expects.
protobuf.util.Long = undefined as never;
protobuf.configure();

const VARINT = 0;
const DELIMITED = 2;

const WIRE_TYPES: Readonly<Record<keyof Scalars, number>> = {
  int32: VARINT,
  uint32: VARINT,
  sint32: VARINT,
  int64: VARINT,
  uint64: VARINT,
  sint64: VARINT,
  bool: VARINT,
  fixed64: 1,
  sfixed64: 1,
  double: 1,
  string: DELIMITED,
  bytes: DELIMITED,
  fixed32: 5,
  sfixed32: 5,
  float: 5,
};

interface Field {
  name: string;
  id: number;
  rule?: Rule;
  wireType: number;
  /** What the field holds when it did not arrive. */
  none(): unknown;
  read(from: protobuf.Reader): unknown;
  write(to: protobuf.Writer, value: unknown): void;
}

/** One message of the catalogue, ready to encode and decode. */
export interface MessageType {
  readonly fields: Field[];
  readonly byId: Map<number, Field>;
}

const NO_BYTES = new Uint8Array(0);
const utf8 = new TextEncoder();

function scalar(type: keyof Scalars): Pick<Field, 'wireType' | 'none' | 'read' | 'write'> {
  const none = { bytes: NO_BYTES, string: '', bool: false }[type as string] ?? 0;
  return {
    wireType: WIRE_TYPES[type],
    none: () => none,
    read: from => from[type](),
    write(to, value) {
      // The library would take a text for base64.
      const given = type === 'bytes' && typeof value === 'string' ? utf8.encode(value) : value;
      to[type](given as never);
    },
  };
}

function record(type: MessageType): Pick<Field, 'wireType' | 'none' | 'read' | 'write'> {
  return {
    wireType: DELIMITED,
    none: () => null,
    read: from => decode(type, from.bytes(), {}),
    write(to, value) {
      to.fork();
      writeFields(type, value as object, to);
      to.ldelim();
    },
  };
}

const known = new WeakMap<Package, Map<string, MessageType>>();

/** The package's message at a path such as "PlayerSet.Data", prepared on first use. */
export function messageType(from: Package, path: string): MessageType {
  const types = known.get(from) ?? new Map<string, MessageType>();
  known.set(from, types);
  const existing = types.get(path);
  if (existing) return existing;

  const type: MessageType = { fields: [], byId: new Map() };
  // Entered before its fields are looked at: a message may hold itself.
  types.set(path, type);
  const members = path.split('.').reduce<object>((owner, name) => Reflect.get(owner, name), from);
  for (const [name, row] of Object.entries(members)) {
    if (!Array.isArray(row)) continue;
    const [id, kind, rule] = row as unknown as FieldRow;
    const codec = kind in WIRE_TYPES ? scalar(kind as keyof Scalars) : record(messageType(from, kind));
    const field: Field = { name, id, rule, ...codec };
    if (rule) field.none = () => [];
    type.fields.push(field);
    type.byId.set(id, field);
  }
  return type;
}

function writeFields({ fields }: MessageType, message: object, to: protobuf.Writer): void {
  for (const { name, id, rule, wireType, write } of fields) {
    const value = Reflect.get(message, name);
    if (value === null || value === undefined) continue;
    const tag = (id << 3) | wireType;
    if (rule === 'packed') {
      to.uint32((id << 3) | DELIMITED).fork();
      for (const item of Array.from(value)) write(to, item);
      to.ldelim();
    } else {
      for (const item of rule ? Array.from(value) : [value]) write(to.uint32(tag), item);
    }
  }
}

/** The fields that the message has; an absent one takes no room, a zero does. */
export function encode(type: MessageType, message: object): Uint8Array {
  const writer = new protobuf.Writer();
  writeFields(type, message, writer);
  return writer.finish(true);
}

/** Fills a message. A field that did not arrive keeps the value that the message has, or becomes empty. */
export function decode<T extends object>({ fields, byId }: MessageType, body: Uint8Array, message: T): T {
  const from = new protobuf.Reader(body);
  const arrived: Record<string, unknown> = {};
  const listOf = ({ name }: Field) => (arrived[name] ??= []) as unknown[];
  while (from.pos < from.len) {
    const tag = from.uint32();
    const wireType = tag & 7;
    const field = byId.get(tag >>> 3);
    if (field?.rule && wireType === DELIMITED && field.wireType !== DELIMITED) {
      const end = from.uint32() + from.pos;
      if (end > from.len) throw new RangeError(`${field.name} runs past the message`);
      const list = listOf(field);
      while (from.pos < end) list.push(field.read(from));
    } else if (field?.wireType !== wireType) {
      from.skipType(wireType, 0, tag >>> 3);
    } else if (field.rule) {
      listOf(field).push(field.read(from));
    } else {
      arrived[field.name] = field.read(from);
    }
  }
  const target = message as Record<string, unknown>;
  for (const { name, none } of fields) target[name] = arrived[name] ?? target[name] ?? none();
  return message;
}
