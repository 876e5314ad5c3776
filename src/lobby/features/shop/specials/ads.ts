import * as read from '#framework/format/read';
import { recordIn } from '#framework/util/jsonRecord';
import { readProduct } from '#platform/payment/product';

export const SHOP_ADS = 'RiveduRazOrur';

/** What a tap on an ad does. */
export const AdCommand = { jump: 1, notice: 2, game: 4, contents: 5, pay: 6 } as const;

/** On the wire a JSON text; `jump` is the command's argument. */
const readCommand = read.made(read.text, text => ({ jump: read.text(recordIn(text)?.jump) }));

const readAd = read.record({
  imgurl: read.text,
  name: read.maybe(read.text),
  cmdtype: read.number,
  cmddata: read.maybe(readCommand),
  daybuylimit: read.maybe(read.number),
  daybuycount: read.maybe(read.number),
  goodsinfo: read.optional(readProduct),
});
export type Ad = read.Read<typeof readAd>;

export const readAdGroups = read.list(read.record({ position: read.text, ads: read.list(readAd) }));
export type AdGroups = read.Read<typeof readAdGroups>;

/** A limit of 0 is none. */
export const isBoughtUp = ({ daybuylimit, daybuycount }: Ad): boolean =>
  daybuylimit > 0 && daybuycount >= daybuylimit;
