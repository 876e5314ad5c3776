import { formatDateTimeString } from '#framework/format/dateTexts';
import type { Sent } from '#framework/format/read';
import { ChargeItemType } from '#lobby/base/tools/chargeItems';
import { mailType, type readMail } from '#lobby/features/profile/mail/mails';
import type { Item } from '../../../gateway/goods';
import type { Mail } from './mailbox';

const attachmentTypes: Record<number, number> = {
  [ChargeItemType.GOLD]: mailType.gold,
  [ChargeItemType.ZUANSHI]: mailType.yb,
  [ChargeItemType.PROP_NORMAL]: mailType.prop,
  [ChargeItemType.PROP_TIME]: mailType.time_prop,
  [ChargeItemType.COUPON]: mailType.coupon,
};

const attachmentOf = ({ type, propid = 0, couponid, value }: Item) => ({
  type: attachmentTypes[type],
  subtype: propid,
  count: value,
  couponid,
});

const timeText = (seconds?: number): string => (seconds ? formatDateTimeString(seconds * 1000) : '');

export const onTheWire = ({
  id,
  subject,
  content,
  sender = '',
  items = [],
  ...times
}: Mail): Sent<typeof readMail> => ({
  id,
  subject,
  content,
  showsender: sender,
  begintime: timeText(times.sentAt),
  readtime: timeText(times.readAt),
  revtime: timeText(times.claimedAt),
  annex: items.map(attachmentOf),
});
