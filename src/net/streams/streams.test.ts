import { describe, expect, it } from 'vitest';
import { BufferBlock } from './BufferBlock';
import { ProtocolBistream } from './ProtocolBistream';
import { ProtocolBostream } from './ProtocolBostream';

const reader = (...bytes: number[]) => new ProtocolBistream(bytes);
const repeat = (byte: number, times: number) => Array<number>(times).fill(byte);

function written(write: (to: ProtocolBostream) => void): number[] {
  const to = new ProtocolBostream();
  write(to);
  return [...to.getBuff()];
}

describe('values', () => {
  it.each<[string, number[], (from: ProtocolBistream) => unknown, unknown]>([
    ['a bool', [2], from => from.readBool(), true],
    ['an unsigned character', [0xff], from => from.readUChar(), '\xff'],
    ['a signed character', [0xff], from => from.readChar(), '\uffff'],
    ['a short', [0xfe, 0xff], from => from.readShort(), -2],
    ['an unsigned int', repeat(0xff, 4), from => from.readUInt(), 2 ** 32 - 1],
    ['a float', [0, 0, 0xc0, 0x3f], from => from.readFloat(), 1.5],
    ['-1 as a long', repeat(0xff, 8), from => from.readLong(), -1],
    ['a long without its low half', [0, 0, 0, 0, ...repeat(0xff, 4)], from => from.readLong(), -(2 ** 32)],
    [
      'a long below 32 bits',
      [0xff, 0xff, 0xff, 0x7f, ...repeat(0xff, 4)],
      from => from.readLongLong(),
      -2147483649,
    ],
  ])('reads %s', (_, bytes, read, value) => {
    const from = reader(...bytes);
    expect(read(from)).toBe(value);
    expect(from.avail()).toBe(false);
  });

  it.each<[string, (to: ProtocolBostream) => void, number[]]>([
    ['a bool of a text', to => to.writeBool('no'), [1]],
    ['a byte modulo 256', to => to.writeByte(300), [0x2c]],
    ['a negative int, its fraction cut', to => to.writeInt(-1.9), repeat(0xff, 4)],
    ['a number spelt as text', to => to.writeUShort('513'), [1, 2]],
    ['nothing as 0', to => [to.writeInt(''), to.writeFloat(undefined), to.writeLong(null)], repeat(0, 16)],
    ['an empty character', to => to.writeChar(''), [0]],
    ['a float', to => to.writeFloat(1.5), [0, 0, 0xc0, 0x3f]],
    ['a long', to => to.writeLong(-2147483649), [0xff, 0xff, 0xff, 0x7f, ...repeat(0xff, 4)]],
  ])('writes %s', (_, write, bytes) => {
    expect(written(write)).toEqual(bytes);
  });

  it('fail past the end, on either side', () => {
    expect(() => reader(1, 2, 3).readInt()).toThrow(RangeError);
    const to = new ProtocolBostream();
    to.writeBlock(null, 16384);
    expect(to.avail()).toBe(0);
    expect(() => to.writeByte(1)).toThrow(RangeError);
  });
});

describe('lists', () => {
  it('have all their elements, even past the end', () => {
    expect(reader(3, 1).readByteArr()).toEqual([1, 0, 0]);
    expect(reader().readIntArr(2)).toEqual([0, 0]);
    expect(reader().readBoolArr(1)).toEqual([false]);
    expect(() => reader(1, 2).readIntArr(1)).toThrow(RangeError);
  });

  it('carry a count unless the layout fixes it', () => {
    expect(written(to => to.writeByteArr([1, 2]))).toEqual([2, 1, 2]);
    expect(written(to => to.writeIntArr([5], 4))).toEqual([5, ...repeat(0, 15)]);
    expect(written(to => to.writeCharArr(['a', 'b'], 3))).toEqual([0x61, 0x62, 0]);
  });

  it('fail with a count that cannot be true or does not fit', () => {
    expect(() => reader(1).readLongArr(257)).toThrow(RangeError);
    expect(() => new ProtocolBostream().writeByteArr(repeat(1, 256))).toThrow(RangeError);
  });
});

describe('texts', () => {
  it.each([
    ['', [0]],
    ['abc', [3, 0x61, 0x62, 0x63]],
    ['x'.repeat(300), [0xff, 0x2c, 1, ...repeat(0x78, 300)]],
    ['x'.repeat(5000), [0xff, 0xfe, 0xff, 0x88, 0x13, 0, 0, 0, 0, 0, 0, ...repeat(0x78, 5000)]],
  ])('travel with their length', (text, bytes) => {
    expect(written(to => to.writeString(text))).toEqual(bytes);
    const from = reader(...bytes);
    expect(from.readString()).toBe(text);
    expect(from.availLen()).toBe(0);
  });

  it('travel without it when the layout fixes it', () => {
    expect(written(to => to.writeString('ab', 0))).toEqual([0x61, 0x62]);
    expect(reader(0xd6, 0xd0, 0x61).readString(2)).toBe('中');
    expect(reader(0xd6, 0xd0, 0x61).readCharArr(3)).toEqual(['中', 'a']);
  });

  it('end with the body, after which every read fails', () => {
    const from = reader(9, 0x61, 0x62);
    expect(from.readString()).toBe('ab');
    expect(from.availLen()).toBe(-7);
    expect(from.avail()).toBe(true);
    expect(() => from.readByte()).toThrow(RangeError);
    expect(() => from.readString(1)).toThrow(RangeError);
    expect(() => from.readByteArr(1)).toThrow(RangeError);
    expect(() => from.readUCharArr()).toThrow(RangeError);
  });

  it('fail with a negative length', () => {
    expect(() => reader(0xff, 0xff, 0xff, ...repeat(0xff, 8)).readString()).toThrow(RangeError);
  });
});

it('reads and writes blocks of an exact size', () => {
  expect(reader(1, 2).readBlock(4)).toEqual(Uint8Array.of(1, 2, 0, 0));
  expect(reader(1, 2).readBlock(-1)).toEqual(new Uint8Array(0));
  expect(() => reader(1).readBlock(70_000)).toThrow(RangeError);
  expect(written(to => to.writeBlock([1, 2, 3], 2))).toEqual([1, 2]);
  expect(written(to => to.writeBlock([1], 3))).toEqual([1, 0, 0]);
});

it('grows a buffer in steps and keeps its bytes in order', () => {
  const block = new BufferBlock();
  const bytes = Uint8Array.from({ length: 6000 }, (_, i) => i);
  const limits = [bytes.slice(0, 3000), bytes.slice(3000, 4000), bytes.slice(4000).buffer].map(part => {
    block.insert(part);
    return block.getLimit();
  });
  expect(limits).toEqual([4096, 4096, 6144]);
  expect(block.getArray()).toEqual(bytes);
  block.shift(5999);
  expect(block.getArray()).toEqual(bytes.slice(5999));
  block.shift(7);
  expect(block.getBound()).toBe(0);
});
