import { sample } from '#gallery/sample';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import { readNewPlayerAward } from '#lobby/base/requests/subsidies';
import { holdBack } from '../../../shop/offers/offers.fixture';
import { newPlayerAwardController as controller } from '../newPlayerAwardController';
import { readWelfare } from '../welfare';

const gold = (count: number) => ({ type: 'gold', count });

const tasksOn = (day: number) =>
  ['每日登录', '双扣金币场完成3局', '任意充值1次'].map((title, i) => ({
    id: i + 1,
    sort: day,
    title,
    need: [1, 3, 1][i],
    done: day > 3 ? 0 : [1, 1, 0][i],
    status: day > 3 ? -2 : [0, -1, -1][i],
    awards: [gold([1000, 4000, 20_000][i]), { type: 'luck', count: 10 }],
  }));

const plist = [120204, 120205, 120206, 120403, 120386, 120394].map(id => ({ id, name: findProp(id)?.name }));

const days = [
  { title: '3000金币', status: 1, awards: [gold(3000)] },
  { title: '5000金币', status: -1, awards: [gold(5000)] },
  { title: '装扮6选3', status: 0, awards: [{ type: 'wallpapers', plist, select: 3 }] },
  { title: '道具礼包', awards: [{ type: 'prop', id: 120267 }] },
  { title: '8000金币', awards: [gold(8000)] },
  { title: '1万金币', awards: [gold(10_000)] },
  { title: '豪华礼包', awards: [{ type: 'prop', id: 120267 }] },
];

const welfare = {
  countdown: 393_000,
  sort: 3,
  pageTask: {
    luckyVal: 40,
    exchangeList: [10, 30, 60, 100, 150].map((need, i) => ({
      id: i + 1,
      need,
      status: [1, 0][i] ?? -1,
      award: i < 4 ? { type: 'diamond', count: need / 5 } : { type: 'card', name: '周卡' },
    })),
    taskList: [1, 2, 3, 4, 5, 6, 7].map(tasksOn),
    taskRedDot: [0, 1, 1],
  },
  pageSign: { signList: days.map((day, i) => ({ ...day, sort: i + 1 })), redDot: 1 },
  pageCard: {
    freeCard: { award: [gold(2000)], leftDays: 5, status: 0 },
    buyCard: { award: [gold(8000)] },
    redDot: 1,
  },
};

const before = () => holdBack(controller, 'getFirstAwardInfo');

const after = (...taps: string[]) =>
  sample('NewPlayerAward', {
    before,
    async show({ pass, tap }) {
      controller.HandleMsg('getActInfo', readWelfare(welfare));
      for (const text of taps) {
        await pass(400);
        await tap(text);
      }
    },
  });

export default after();
export const signIn = after('新人签到');
export const wallpapers = after('新人签到', '装扮6选3', '经典格纹', '好运星');
export const weekCards = after('福利周卡');

export const meetingGift = sample('NewPlayerAward', {
  before,
  show: () =>
    controller.HandleMsg(
      'getFirstAwardInfo',
      readNewPlayerAward({ isGet: 0, sTime: 1798000000, eTime: 1798520000 }),
    ),
});
