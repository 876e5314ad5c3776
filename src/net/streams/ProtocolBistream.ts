import { ByteToDimString } from '#framework/text/gbk';

/** Bytes as callers hold them: a typed array, a raw buffer or a plain list. */
export type Bytes = ArrayLike<number> | ArrayBuffer;

/** No message body is longer, so a larger count or length can only be damage. */
export const LONGEST_BODY = 0xffff;

/** A list can lack as many elements as a one-byte count may promise; a larger gap is damage too. */
const MOST_ABSENT = 0xff;

export function toUint8Array(bytes: Bytes): Uint8Array {
  if (bytes instanceof Uint8Array) return bytes;
  return bytes instanceof ArrayBuffer ? new Uint8Array(bytes) : Uint8Array.from(bytes);
}

/** Reads a hand-written little-endian body field by field; a read past its end throws. */
export class ProtocolBistream {
  private data!: Uint8Array;
  private view!: DataView;
  private position = 0;

  constructor(bytes: Bytes = []) {
    this.attach(bytes);
  }

  attach(bytes: Bytes): void {
    this.data = toUint8Array(bytes);
    this.view = new DataView(this.data.buffer, this.data.byteOffset, this.data.byteLength);
    this.position = 0;
  }

  /** Whether a field that later versions of a message appended can still follow. */
  avail(): boolean {
    return this.availLen() !== 0;
  }

  /** Negative once a string's length ran past the end; every later read then throws. */
  availLen(): number {
    return this.data.length - this.position;
  }

  readBool(): boolean {
    return this.readByte() !== 0;
  }

  readByte(): number {
    return this.view.getUint8(this.skip(1));
  }

  readUChar(): string {
    return String.fromCharCode(this.readByte());
  }

  readChar(): string {
    return String.fromCharCode(this.view.getInt8(this.skip(1)));
  }

  readUShort(): number {
    return this.view.getUint16(this.skip(2), true);
  }

  readShort(): number {
    return this.view.getInt16(this.skip(2), true);
  }

  readUInt(): number {
    return this.view.getUint32(this.skip(4), true);
  }

  readInt(): number {
    return this.view.getInt32(this.skip(4), true);
  }

  readFloat(): number {
    return this.view.getFloat32(this.skip(4), true);
  }

  /** A signed 64-bit value as a plain number, exact up to 2^53. */
  readLong(): number {
    const low = this.readUInt();
    return this.readInt() * 2 ** 32 + low;
  }

  readLongLong(): number {
    return this.readLong();
  }

  /** The text's bytes are UTF-8 when they can be, else GBK. With a length given, none is read. */
  readString(length = this.readLength()): string {
    if (length < 0 || this.availLen() < 0) throw new RangeError(`text of ${length} bytes`);
    const start = this.skip(length);
    return ByteToDimString(this.data.subarray(start, this.position));
  }

  /** Exactly `length` raw bytes; those that the body lacks are 0. */
  readBlock(length: number): Uint8Array {
    if (length > LONGEST_BODY || this.availLen() < 0) throw new RangeError(`block of ${length} bytes`);
    const wanted = Math.max(0, length);
    const present = this.data.subarray(this.position, this.position + wanted);
    this.position += present.length;
    if (present.length === wanted) return present;
    const completed = new Uint8Array(wanted);
    completed.set(present);
    return completed;
  }

  readBoolArr(count?: number): boolean[] {
    return this.readArr(false, this.readBool, count);
  }

  readByteArr(count?: number): number[] {
    return this.readArr(0, this.readByte, count);
  }

  readUShortArr(count?: number): number[] {
    return this.readArr(0, this.readUShort, count);
  }

  readShortArr(count?: number): number[] {
    return this.readArr(0, this.readShort, count);
  }

  readUIntArr(count?: number): number[] {
    return this.readArr(0, this.readUInt, count);
  }

  readIntArr(count?: number): number[] {
    return this.readArr(0, this.readInt, count);
  }

  readFloatArr(count?: number): number[] {
    return this.readArr(0, this.readFloat, count);
  }

  readLongArr(count?: number): number[] {
    return this.readArr(0, this.readLong, count);
  }

  readLongLongArr(count?: number): number[] {
    return this.readArr(0, this.readLong, count);
  }

  /** The characters of a text of `count` bytes: fewer than `count` where one took several. */
  readCharArr(count = this.readByte()): string[] {
    return this.readString(count).split('');
  }

  /** All bytes that are left, each as one character. */
  readUCharArr(): string[] {
    const characters: string[] = [];
    while (this.avail()) characters.push(this.readUChar());
    return characters;
  }

  /** `count` elements, of which those that would begin at the body's end are `absent`. */
  readArr<T>(absent: T, read: (this: this) => T, count = this.readByte()): T[] {
    if (count > this.availLen() + MOST_ABSENT) throw new RangeError(`list of ${count} elements`);
    const list: T[] = [];
    for (let i = 0; i < count; i++) list.push(this.avail() ? read.call(this) : absent);
    return list;
  }

  /** One byte; 255 announces a 16-bit length, and that one from 65534 on a 64-bit length. */
  private readLength(): number {
    let length = this.readByte();
    if (length === 0xff) length = this.readUShort();
    return length >= 0xfffe ? this.readLong() : length;
  }

  private skip(bytes: number): number {
    const start = this.position;
    this.position += bytes;
    return start;
  }
}
