import { expect, it } from 'vitest';
import { attachmentFace, awardsIn, skinAttachmentFace } from './attachments';
import { mailType, readMail } from './mails';
import { plainText, shortSubject } from './mailTexts';
import { addPage, emptyPile } from './paging';

const { coupon, gold, prop, silver, time_prop, yb } = mailType;

const annexOf = (...annex: object[]) => readMail({ annex }).annex;
const page = (...ids: (number | string)[]) => ids.map(id => readMail({ id }));

it('asks for pages until all mails are there, and knows those that come twice', () => {
  const pile = emptyPile();
  expect(addPage(pile, page(1, 2, 3), 6)).toBe(true);
  // A new mail has come in front.
  expect(addPage(pile, page('3', 4, 5), 7)).toBe(true);
  expect(addPage(pile, page(6), 6)).toBe(false);
  expect(pile.mails.map(mail => mail.mailid)).toEqual([1, 2, 3, 4, 5, 6]);
  expect(addPage(emptyPile(), [], 9)).toBe(false);
});

it.each([
  ['<P>a</p><BR />&nbsp;&ldquo;b&rdquo;\r\n\r\nc', 'a\n\n  b\nc'],
  ['<color=#f00><a href="x">红</a></color>', '红'],
  ['1 < 2 > 0', '1 < 2 > 0'],
])('makes plain text of %j', (markup, text) => expect(plainText(markup)).toBe(text));

it.each([
  ['一二三四五六七', '一二三四五六七'],
  ['一二三四五六七八', '一二三四五六..'],
  ['🀄'.repeat(7), '🀄'.repeat(7)],
])('shortens the subject %s', (subject, shown) => expect(shortSubject(subject, 7)).toBe(shown));

it.each([
  [{ type: gold, count: 10_000 }, '金币 10000', ' 金币10000'],
  [{ type: silver, count: 10_001 }, '银子 1.0万', ' 银子x1.0万'],
  [{ type: prop, subtype: 7_777_777, count: 2 }, '道具 2', ' 道具x2'],
  [{ type: time_prop, subtype: 120315, count: 999 }, '周卡 999天', '周卡 999天'],
  [{ type: time_prop, subtype: 120315, count: 25_000 }, '周卡 永久', '周卡 永久'],
  [{ type: mailType.score_gameid, count: 5 }, ' 5', ' 5'],
])('names the attachment %j', (attachment, ...captions) => {
  const faces = [attachmentFace, skinAttachmentFace].map(faceOf => faceOf(annexOf(attachment)[0]));
  expect(faces.map(({ name, amount }) => `${name} ${amount}`)).toEqual(captions);
});

it('tells the reward popup what a mail has brought', () => {
  const annex = annexOf(
    { type: silver, count: 1 },
    { type: gold, count: 2 },
    { type: yb, count: 3 },
    { type: time_prop, subtype: 11, count: 7 },
    { type: coupon, subtype: 1, couponid: 2544, count: 1 },
  );
  const coupons = { coupon2544: { couponid: 2544, value: 1 } };
  expect(awardsIn(annex)).toEqual({ gold: 2, zuanshi: 3, 11: '7天', ...coupons });
  expect(readMail({ annex: '[]' }).annex).toEqual([]);
});

it('pictures a coupon in every edition', () => {
  const [attachment] = annexOf({ type: coupon, couponid: 2544, count: 1 });
  expect(skinAttachmentFace(attachment).picture).toBe('res/texture/public/Prop/coupon');
});
