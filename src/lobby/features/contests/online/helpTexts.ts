import { DAYS_TO_FETCH } from './certificates';

export const HelpPage = { introduction: 0, rules: 1, prizes: 2, registration: 3 } as const;

export type Section = readonly [icon: string, heading: string, text: string];

export const introduction = (event: string): Section[] => [
  ['trophy', event, '以牌会友，同台竞技。无需到场，也不收报名费，在手机上就能和各地的双扣高手一较高下。'],
  [
    'task',
    '三步参赛',
    '1. 在比赛页面点击“立即报名”，获得10000初始积分。\n2. 进入“线上赛房”对局，赢取积分、冲击榜单。\n3. 完成信息登记，领取写有您姓名的证书。',
  ],
  [
    'calendar',
    '比赛时间',
    `比赛期间全天开放，剩余时间见比赛页面。榜单结束后不再接受报名，对局也不再计分，${DAYS_TO_FETCH}天后开始新一期比赛。`,
  ],
];

export const rules: Section[] = [
  [
    'star',
    '积分',
    '比赛底分为100分，胜方加分，负方扣分：双扣400分，单扣200分，平扣100分。中途逃跑按输牌计算。',
  ],
  ['play', '有效对局', '只有“线上赛房”的对局计分，且须在发牌前完成报名。其他房间和亲友房的对局不计入比赛。'],
  ['rank', '排名', '完成1局比赛即可获得名次，积分高者在前。半月榜显示前50名，总榜显示前100名。'],
  ['lock', '公平竞赛', '请独立完成比赛。串通、刷分或使用外挂的玩家将被取消成绩和奖励。'],
];

export const prizes: Section[] = [
  ['check', '参赛证书', '报名、完成至少1局比赛并登记信息的玩家，都可以随时领取参赛证书。'],
  [
    'crown',
    '获奖证书',
    `总榜结束后，第1至30名获得“双扣王者”证书，第31至50名获得“双扣达人”证书，请在${DAYS_TO_FETCH}天内保存。`,
  ],
  [
    'gift',
    '金币与实物',
    '各名次的奖励见比赛页面的“排名奖励”。榜单结束后，金币通过邮件发放，实物寄往您登记的地址。',
  ],
];
