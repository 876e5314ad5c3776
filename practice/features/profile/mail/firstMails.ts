import { DAY, HOUR } from '../../../gateway/clock';
import { counted, coupon, diamonds, gold, timed } from '../../../gateway/goods';
import { TEA, WEEK_CARD } from '../../../gateway/props';
import type { Mail } from './mailbox';

const FRAME = 120190;
const SHOP_COUPON = 2544;

const NEWS = [
  '<p>亲爱的牌友：</p><br />',
  '<p>&nbsp;&nbsp;新版本已经上线，这次更新带来了以下内容：</p><br />',
  '<p>一、亲友房可以查看每一局的战绩和录像，精彩对局随时回看。</p><br />',
  '<p>二、商城上新了桌布和聊天气泡，把牌桌布置成你喜欢的样子。</p><br />',
  '<p>三、个人信息中可以更换头像和昵称，第一次改名免费。</p><br />',
  '<p>&nbsp;&nbsp;遇到问题，请点击大厅中的&ldquo;客服&rdquo;告诉我们。</p>',
].join('');

/** What everybody finds in his mailbox, the newest first. */
export const firstMails = (now: number): Omit<Mail, 'id'>[] => [
  {
    subject: '新手见面礼',
    content: '亲爱的牌友：\n初次见面，一点心意请收下。\n祝您牌运亨通，天天开心！',
    items: [gold(50_000), diamonds(20), counted(TEA, 2)],
    sentAt: now - HOUR,
  },
  { subject: '版本更新公告', content: NEWS, sender: '运营团队', sentAt: now - 5 * HOUR },
  {
    subject: '限时头像框和周卡体验已经送到',
    content: '戴上新头像框，再体验七天周卡特权吧！\n头像框可以在背包中佩戴。',
    items: [timed(FRAME, 3), timed(WEEK_CARD, 7)],
    sentAt: now - DAY,
  },
  {
    subject: '商城优惠券',
    content: '送您一张优惠券，领取后七天内可以在商城使用。',
    items: [coupon(SHOP_COUPON)],
    sentAt: now - 2 * DAY,
    readAt: now - DAY,
  },
  {
    subject: '维护补偿',
    content: '服务器维护已经结束，感谢您的耐心等待。',
    items: [gold(3000)],
    sentAt: now - 3 * DAY,
    readAt: now - 2 * DAY,
    claimedAt: now - 2 * DAY,
  },
  {
    subject: '健康游戏提醒',
    content: '适度游戏益脑，沉迷游戏伤身。\n合理安排时间，享受健康生活。',
    sentAt: now - 4 * DAY,
    readAt: now - 3 * DAY,
  },
  {
    subject: '欢迎来到牌室',
    content: '茶已沏好，牌已洗好，就等您入座了。',
    sentAt: now - 5 * DAY,
    readAt: now - 4 * DAY,
  },
];
