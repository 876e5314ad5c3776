import * as read from '#framework/format/read';

const readItem = read.partial({
  type: read.number,
  propid: read.number,
  couponid: read.number,
  value: read.number,
  /** Of what is neither money nor a prop. */
  face: read.record({ pathPic: read.text, nameLabel: read.text }),
});
/** They come as a list, or under any keys. */
export const readItems = (items: unknown) => Object.values(read.table(read.later)(items)).map(readItem);

/** What the IM link tells of goods or a gift that the player has got. */
export const readDelivery = read.record({
  goods: readItems,
  attach: readItems,
  /** Of the order, or of the claim that has brought them. */
  private_order_no: read.text,
  /** Why paid goods could not be delivered, in words for the player. He gets his money back. */
  refund: read.maybe(read.text),
  /** Of a claim that has brought nothing to show. Whoever wants the same again claims it anew. */
  endsClaim: read.maybe(read.boolean),
});
export type Delivery = read.Read<typeof readDelivery>;
