import { bytes, type Field } from '../../messages/declare';

/** The count, and with it the shortest length, of the long form. */
export const LONG = 255;

/** Bytes after a one-byte count. In the long form two more bytes follow it, with the length less `counted`. */
export function longBytes(counted = 0): Field<Uint8Array> {
  return {
    ...bytes,
    read(from) {
      const count = from.readByte();
      return from.readBlock(count === LONG ? counted + from.readShort() : count);
    },
    write(to, value) {
      const length = value?.length ?? 0;
      to.writeByte(Math.min(length, LONG));
      if (length >= LONG) to.writeShort(length - counted);
      to.writeBlock(value, length);
    },
  };
}
