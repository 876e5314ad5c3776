import { recordAmount } from '#framework/format/amounts';
import type { Awards } from '#lobby/base/boxes/awards';
import type { Look } from '#lobby/base/boxes/showFace';
import { GetProp } from '#lobby/base/props/getProp';
import { daysText } from '#lobby/base/props/lasting';
import { type Attachment, mailType } from './mails';

const { coupon, gold, prop, silver, time_prop, yb } = mailType;

/** A mail calls a prop endless sooner than others do. */
const termText = (days: number): string => daysText(days, 1000);

export interface AttachmentFace extends Look {
  name: string;
  amount: string;
}

export function attachmentFace({ type, subtype, count, couponid }: Attachment): AttachmentFace {
  const amount = type === time_prop ? termText(count) : recordAmount(count);
  const face = (reference: number | string, which = count) => {
    const { nameLabel, pathPic, pathSpine } = GetProp.getInstance().getPropPath(reference, which);
    return { picture: pathPic, spine: pathSpine, name: nameLabel || '道具', amount };
  };
  if (type === silver) return { ...face('gold'), name: '银子' };
  if (type === gold) return face('gold');
  if (type === yb) return face('zuanshi');
  if (type === coupon) return face('coupon', couponid);
  return type === prop || type === time_prop ? face(subtype) : { name: '', amount };
}

/** In the editions with a skin the amount carries the name. */
export function skinAttachmentFace(attachment: Attachment): AttachmentFace {
  const face = attachmentFace(attachment);
  const { type } = attachment;
  if (type === coupon) return { ...face, name: '', amount: `优惠券${face.amount}` };
  if (type === time_prop) return face;
  return {
    ...face,
    name: '',
    amount: [face.name, face.amount].join(type === silver || type === prop ? 'x' : ''),
  };
}

type Award = [key: string | number, value: unknown];

function awardOf({ type, subtype, count, couponid }: Attachment): Award | undefined {
  if (type === silver || type === gold) return ['gold', count];
  if (type === yb) return ['zuanshi', count];
  if (type === prop) return [subtype, count];
  if (type === time_prop) return [subtype, termText(count)];
  return type === coupon ? [`coupon${couponid}`, { couponid, value: count }] : undefined;
}

/** What the reward popup shows of a mail. Of two attachments of one kind the later counts. */
export const awardsIn = (annex: readonly Attachment[]): Awards =>
  Object.fromEntries(annex.map(awardOf).filter(entry => entry !== undefined));

const MONTH_CARD = 120178;
const WEEK_CARD = 120315;

export const isSubscriptionCard = ({ type, subtype }: Attachment): boolean =>
  type === time_prop && (subtype === MONTH_CARD || subtype === WEEK_CARD);
