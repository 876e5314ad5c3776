import { sample } from '#gallery/sample';
import { dailySignInData, readPage } from './dailySignInData';

const large: Record<number, object> = {
  7: { award: { name: '闲情雅致7天', name2: '闲情雅致', id: 120205, count: 7 }, flag: '唯一' },
  13: { award: { name: '玫瑰×2', id: 120267, count: 2 }, flag: '大额' },
  14: { award: { name: '10000金币', type: 'gold', count: 10_000 }, flag: '大额' },
  21: { award: { name: '活跃之星7天', name2: '活跃之星', id: 120312, count: 7 }, flag: '唯一' },
  28: { award: { name: '最高1000钻石', name2: '钻石抽奖', type: 'sdiamond' }, flag: '大奖' },
};

const signList = Array.from({ length: 31 }, (_, i) => {
  const count = 500 * ((i % 6) + 1);
  const vip = [
    { type: 'gold', count: 5000 },
    { type: 'diamond', count: 5 },
  ];
  return { award: { name: `${count}金币`, type: 'gold', count }, vip, ...large[i + 1] };
});

const signed = (signDays: number) => () => {
  const cardConfig = { price: 3000, days: 30, max: 5 };
  dailySignInData.setActivePageData(
    readPage({ signList, signDays, cardConfig, canReSignDays: 2, buyCardNum: 1 }),
  );
  const list = ['西湖小霸王', '游客10086', '断桥残雪'].map((nickname, i) => ({
    nickname,
    prizename: `${10 ** (3 - i)}钻石`,
  }));
  dailySignInData.setDiamondShowData({ list });
};

export default sample(['dailySignIn', 'reSignInCard', 'dailySignInAwardList', 'DailySignInRule'], {
  before: signed(10),
});

export const lastWeek = sample('dailySignIn', { before: signed(27) });

export const extras = sample('dailySignIn', { before: signed(0), show: ({ tap }) => tap('btnMore') });
