import { ByteToDimString, TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
import type { Field } from '../messages/declare';

/**
 * A text of key=value pairs. Its length takes one, three or seven bytes, where that of a string takes up to eleven;
 * bytes that the body lacks read as 0.
 */
function dataText(
  decode: (bytes: Uint8Array) => string,
  encode: (value: string) => ArrayLike<number>,
): Field<string> {
  return {
    first: () => '',
    read(from) {
      let length = from.readByte();
      if (length === 0xff) length = from.readUShort();
      if (length >= 0xfffe) length = from.readInt();
      if (length < 0) throw new RangeError(`text of ${length} bytes`);
      return decode(from.readBlock(length));
    },
    write(to, value) {
      const encoded = encode(value ?? '');
      to.writeByte(Math.min(encoded.length, 0xff));
      // No body has room for a text that needs the longest form.
      if (encoded.length >= 0xff) to.writeUShort(encoded.length);
      to.writeBlock(encoded);
    },
  };
}

export const gbkData = dataText(TextDecoderGBK, TextEncoderGBK);

/** Read as UTF-8 where it can be, else as GBK. */
export const anyData = dataText(ByteToDimString, value => new TextEncoder().encode(value));
