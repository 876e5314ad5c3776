import { Inflate } from 'fflate';

/** No file that a server sends is larger when it is unpacked. */
export const INFLATED_LIMIT = 4 * 1024 * 1024;

/** Deflated bytes grow a thousandfold at most, so little is unpacked beyond the limit before that is noticed. */
const PIECE = 1024;

const GzipFlag = { headerSum: 2, extra: 4, name: 8, comment: 16 };
const ZLIB_DICTIONARY = 32;

/**
 * Unpacks gzip or zlib data. Throws when they are neither, are cut short, do not agree with their own check sum or
 * unpack to more than `limit` bytes.
 */
export function inflate(data: Uint8Array, limit = INFLATED_LIMIT): Uint8Array {
  if (data[0] === 0x1f && data[1] === 0x8b && data[2] === 8) return gunzip(data, limit);
  if ((data[0] & 0xf) === 8 && ((data[0] << 8) | data[1]) % 31 === 0 && !(data[1] & ZLIB_DICTIONARY))
    return unzlib(data, limit);
  throw new Error('the data are neither gzip nor zlib');
}

function gunzip(data: Uint8Array, limit: number): Uint8Array {
  const plain = inflateRaw(data.subarray(gzipHeaderLength(data), -8), limit);
  const trailer = lastBytes(data, 8);
  if (trailer.getUint32(0, true) !== crc32(plain) || trailer.getUint32(4, true) !== plain.length)
    throw new Error('the gzip data are damaged');
  return plain;
}

function unzlib(data: Uint8Array, limit: number): Uint8Array {
  const plain = inflateRaw(data.subarray(2, -4), limit);
  if (lastBytes(data, 4).getUint32(0) !== adler32(plain)) throw new Error('the zlib data are damaged');
  return plain;
}

const lastBytes = (data: Uint8Array, count: number): DataView =>
  new DataView(data.buffer, data.byteOffset + data.length - count, count);

function gzipHeaderLength(data: Uint8Array): number {
  const flags = data[3];
  let length = 10;
  if (flags & GzipFlag.extra) length += 2 + data[10] + (data[11] << 8);
  for (const text of [GzipFlag.name, GzipFlag.comment]) {
    if (flags & text) length = data.indexOf(0, length) + 1 || data.length;
  }
  return flags & GzipFlag.headerSum ? length + 2 : length;
}

function inflateRaw(deflated: Uint8Array, limit: number): Uint8Array {
  if (!deflated.length) throw new Error('the packed data are cut short');
  const pieces: [piece: Uint8Array, at: number][] = [];
  let length = 0;
  const stream = new Inflate(piece => {
    pieces.push([piece, length]);
    length += piece.length;
    if (length > limit) throw new Error(`the data unpack to more than ${limit} bytes`);
  });
  for (let at = 0; at < deflated.length; at += PIECE)
    stream.push(deflated.subarray(at, at + PIECE), at + PIECE >= deflated.length);
  const plain = new Uint8Array(length);
  for (const [piece, at] of pieces) plain.set(piece, at);
  return plain;
}

const crcTable = Uint32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? 0xedb88320 ^ (crc >>> 1) : crc >>> 1;
  return crc;
});

function crc32(bytes: Uint8Array): number {
  let crc = -1;
  for (const byte of bytes) crc = crcTable[(crc ^ byte) & 0xff] ^ (crc >>> 8);
  return ~crc >>> 0;
}

function adler32(bytes: Uint8Array): number {
  let low = 1;
  let high = 0;
  for (const byte of bytes) {
    low = (low + byte) % 65521;
    high = (high + low) % 65521;
  }
  return high * 0x10000 + low;
}
