import { toUint8Array } from './ProtocolBistream';

/** A number as callers hold it: text is written as the number it spells, nothing as 0. */
export type NumberLike = number | string | null | undefined;

type List<T> = ArrayLike<T> | null | undefined;

/** Writes a hand-written little-endian body into a buffer of fixed size; a write past its end throws. */
export class ProtocolBostream {
  private readonly buffer: Uint8Array;
  private readonly view: DataView;
  private position = 0;

  constructor(capacity = 16384) {
    this.buffer = new Uint8Array(capacity);
    this.view = new DataView(this.buffer.buffer);
  }

  /** A copy of the bytes written so far: the message's body. */
  getBuff(): Uint8Array {
    return this.buffer.slice(0, this.position);
  }

  /** Begins anew in the same buffer. */
  clean(): void {
    this.position = 0;
  }

  getBuffLen(): number {
    console.log('getBuffLen 长度', this.buffer.length, this.position);
    return this.position;
  }

  /** The room that is left. */
  avail(): number {
    return this.buffer.length - this.position;
  }

  // The DataView cuts each number to an integer of the field's width, as the wire wants it.

  writeBool(value: unknown): void {
    this.writeByte(value ? 1 : 0);
  }

  writeByte(value: NumberLike): void {
    this.view.setUint8(this.skip(1), value as number);
  }

  writeUChar(text: string | null | undefined): void {
    this.writeByte(text ? text.charCodeAt(0) : 0);
  }

  writeChar(text: string | null | undefined): void {
    this.writeUChar(text);
  }

  writeUShort(value: NumberLike): void {
    this.view.setUint16(this.skip(2), value as number, true);
  }

  writeShort(value: NumberLike): void {
    this.writeUShort(value);
  }

  writeUInt(value: NumberLike): void {
    this.view.setUint32(this.skip(4), value as number, true);
  }

  writeInt(value: NumberLike): void {
    this.writeUInt(value);
  }

  writeFloat(value: NumberLike): void {
    this.view.setFloat32(this.skip(4), Number(value ?? 0), true);
  }

  writeLong(value: NumberLike): void {
    const whole = Math.trunc(Number(value));
    this.writeUInt(whole);
    this.writeUInt(Math.floor(whole / 2 ** 32));
  }

  writeLongLong(value: NumberLike): void {
    this.writeLong(value);
  }

  /** One byte per character, the low 8 bits of its code. With a length given, none is written. */
  writeString(text: string | null | undefined, length?: number): void {
    const characters = text ?? '';
    if (length === undefined) this.writeLength(characters.length);
    this.writeCharPtr(characters);
  }

  /** The prefix of a string: 1, 3 or 11 bytes. */
  writeLength(length: number): void {
    if (length < 0xff) {
      this.writeByte(length);
      return;
    }
    this.writeByte(0xff);
    if (length < 0xffe) {
      this.writeUShort(length);
    } else {
      this.writeUShort(0xfffe);
      this.writeLong(length);
    }
  }

  writeCharPtr(text: string): void {
    for (let i = 0; i < text.length; i++) this.writeByte(text.charCodeAt(i));
  }

  /** Exactly `length` raw bytes: bytes beyond it are left out, missing ones are 0. */
  writeBlock(bytes: List<number>, length = bytes?.length ?? 0): void {
    const start = this.skip(Math.max(0, length));
    if (this.position > this.buffer.length) throw new RangeError(`no room for ${length} bytes`);
    this.buffer.fill(0, start, this.position);
    if (bytes) this.buffer.set(toUint8Array(bytes).subarray(0, this.position - start), start);
  }

  writeBoolArr(list: List<unknown>, count?: number): void {
    this.writeArr(list, this.writeBool, count);
  }

  writeByteArr(list: List<NumberLike>, count?: number): void {
    this.writeArr(list, this.writeByte, count);
  }

  writUShortArr(list: List<NumberLike>, count?: number): void {
    this.writeArr(list, this.writeUShort, count);
  }

  writShortArr(list: List<NumberLike>, count?: number): void {
    this.writeArr(list, this.writeShort, count);
  }

  writeUIntArr(list: List<NumberLike>, count?: number): void {
    this.writeArr(list, this.writeUInt, count);
  }

  writeIntArr(list: List<NumberLike>, count?: number): void {
    this.writeArr(list, this.writeInt, count);
  }

  writeFloatArr(list: List<NumberLike>, count?: number): void {
    this.writeArr(list, this.writeFloat, count);
  }

  writeLongArr(list: List<NumberLike>, count?: number): void {
    this.writeArr(list, this.writeLong, count);
  }

  writeLongLongArr(list: List<NumberLike>, count?: number): void {
    this.writeArr(list, this.writeLong, count);
  }

  writeCharArr(list: List<string>, count?: number): void {
    this.writeArr(list, this.writeChar, count);
  }

  /** `count` elements, or the list's own length in one byte and then all of them. */
  writeArr<T>(list: List<T>, write: (this: this, value: T) => void, count?: number): void {
    const length = count ?? list?.length ?? 0;
    if (count === undefined) {
      if (length > 0xff) throw new RangeError(`${length} elements do not fit a one-byte count`);
      this.writeByte(length);
    }
    for (let i = 0; i < length; i++) write.call(this, list?.[i] as T);
  }

  private skip(bytes: number): number {
    const start = this.position;
    this.position += bytes;
    return start;
  }
}
