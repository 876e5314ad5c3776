import { ByteToDimString, TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
import type { ProtocolBistream } from '../streams/ProtocolBistream';
import type { ProtocolBostream } from '../streams/ProtocolBostream';

/** A message or a record inside one, by the names of its fields. Its layout alone knows their types. */
export type Values = Record<string, any>;

/**
 * How one field of a hand-written body travels. `First` is the type of the value that a new message holds; `write`
 * takes an absent value as that of an empty field.
 */
export interface Field<T, First = T> {
  first(): First;
  read(from: ProtocolBistream, message: Values): T;
  write(to: ProtocolBostream, value: any, message: Values): void;
}

/** The number of a list's elements: fixed by the layout, or the value of a field that stands before the list. */
export type Count = number | string;

export const countOf = (count: Count, message: Values): number =>
  typeof count === 'number' ? count : Number(message[count] ?? 0);

/** Reads `count` elements; each must begin inside the body, so that a false count costs no more than the body. */
export function readEach(from: ProtocolBistream, count: number, read: () => void): void {
  for (let left = count; left > 0; left--) {
    if (!from.avail()) throw new RangeError(`${left} elements are missing`);
    read();
  }
}

function number(
  read: (from: ProtocolBistream) => number,
  write: (to: ProtocolBostream, value: number) => void,
): Field<number> {
  return { first: () => 0, read, write };
}

export const u8 = number(
  from => from.readByte(),
  (to, value) => to.writeByte(value),
);
export const i8 = number(
  from => (from.readByte() << 24) >> 24,
  (to, value) => to.writeByte(value),
);
export const u16 = number(
  from => from.readUShort(),
  (to, value) => to.writeUShort(value),
);
export const i16 = number(
  from => from.readShort(),
  (to, value) => to.writeShort(value),
);
export const u32 = number(
  from => from.readUInt(),
  (to, value) => to.writeUInt(value),
);
export const i32 = number(
  from => from.readInt(),
  (to, value) => to.writeInt(value),
);
export const i64 = number(
  from => from.readLong(),
  (to, value) => to.writeLong(value),
);

export const bool: Field<boolean> = {
  first: () => false,
  read: from => from.readBool(),
  write: (to, value) => to.writeBool(value),
};

/** A tail's last field, which is left out when it has nothing to say: then older peers see the bytes that they know. */
export const ifAny = <T>(field: Field<T>): Field<T> => ({
  ...field,
  write(to, value, message) {
    if (value) field.write(to, value, message);
  },
});

const MORE_THAN_A_BYTE = /[\u0100-\uffff]/;

/** Text in the streams' string form, one byte a character; a text that needs more goes out as `encode` has it. */
function string(encode: (value: string) => ArrayLike<number>): Field<string> {
  return {
    first: () => '',
    read: from => from.readString(),
    write(to, value) {
      if (!MORE_THAN_A_BYTE.test(value)) return to.writeString(value);
      const encoded = encode(value);
      to.writeLength(encoded.length);
      to.writeBlock(encoded);
    },
  };
}

/** Text that always arrives: GBK, but UTF-8 where the reader, who tries that first, would misread the GBK. */
export const text = string(value => {
  const gbk = TextEncoderGBK(value);
  return ByteToDimString(gbk) === value ? gbk : new TextEncoder().encode(value);
});

/** Text for a service that reads GBK alone. */
export const gbkString = string(TextEncoderGBK);

/** A one-byte count, then the bytes of a GBK text. */
export const gbkText: Field<string> = {
  first: () => '',
  read: from => TextDecoderGBK(from.readBlock(from.readByte())),
  write: (to, value) => to.writeByteArr(TextEncoderGBK(value ?? '')),
};

const NO_BYTES = new Uint8Array(0);

/** A one-byte count, then that many raw bytes, completed with 0 where the body ends early. */
export const bytes: Field<Uint8Array> = {
  first: () => NO_BYTES,
  read: from => from.readBlock(from.readByte()),
  write: (to, value) => to.writeByteArr(value),
};

/** Raw bytes without a count of their own. */
export function block(length: Count): Field<Uint8Array> {
  return {
    first: () => NO_BYTES,
    read: (from, message) => from.readBlock(countOf(length, message)),
    write: (to, value, message) => to.writeBlock(value, countOf(length, message)),
  };
}

/** Elements in a row; those that would begin past the body's end have their first value. */
export function list<T>(element: Field<T, T | undefined>, count: Count): Field<T[]> {
  return {
    first: () => [],
    read: (from, message) =>
      from.readArr(element.first() as T, () => element.read(from, message), countOf(count, message)),
    write: (to, value, message) =>
      to.writeArr(value, item => element.write(to, item, message), countOf(count, message)),
  };
}

/** As `list`, but a missing element fails the message. */
export function entries<T>(element: Field<T, T | undefined>, count: Count): Field<T[]> {
  return {
    ...list(element, count),
    read(from, message) {
      const read: T[] = [];
      readEach(from, countOf(count, message), () => read.push(element.read(from, message)));
      return read;
    },
  };
}

/** A list would otherwise be one for all messages. */
const own = <T>(value: T): T => (Array.isArray(value) ? ([...value] as T) : value);

/** The field with another first value. */
export function preset<T, First extends T>(field: Field<T, unknown>, first: First): Field<T> {
  return { ...field, first: () => own(first) };
}

/** A field of the message that its body does not carry. */
export function offWire<T>(first: T): Field<T> {
  return { first: () => own(first), read: () => own(first), write() {} };
}
