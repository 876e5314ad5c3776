import { sample } from '#gallery/sample';
import { Mail } from './mail';
import { mailType, readMail } from './mails';

const begintime = '2026/03/08 09:30';
const greeting = '亲爱的牌友：\n恭喜您在昨日的大奖赛中获得第 8 名，奖励请查收。\n祝您牌运亨通，天天开心！';
const annex = [
  { type: mailType.gold, count: 50_000 },
  { type: mailType.yb, count: 20 },
  { type: mailType.prop, subtype: 120265, count: 2 },
  { type: mailType.time_prop, subtype: 120190, count: 3 },
];

const mails = [
  { subject: '比赛奖励到啦', content: greeting, annex },
  {
    subject: '版本更新公告',
    showsender: '运营团队',
    content: '<p>&nbsp;&nbsp;亲友房可以查看每一局的战绩和录像，精彩对局随时回看。</p><br />'.repeat(6),
  },
  { subject: '限时头像框和周卡体验已经送到', annex },
  {
    subject: '维护补偿',
    content: '感谢您的耐心等待。',
    annex: annex.slice(0, 1),
    readtime: begintime,
    revtime: begintime,
  },
  { subject: '健康游戏提醒', readtime: begintime },
  { subject: '欢迎来到牌室', readtime: begintime },
].map((mail, id) => readMail({ ...mail, id, begintime }));

const from = (first: number, screen = 'hall/Mail') =>
  sample(screen, { show: ({ view }) => view(Mail).updateMailList(mails.slice(first)) });

export default from(0, 'Mail');
export const longText = from(1);
export const claimed = from(3);
export const empty = from(mails.length);
