import { expect, it } from 'vitest';
import { MatchState } from '../replies';
import { footerOf } from './footer';
import { anInfo } from './matchInfo.fixture';

const done = { signtimes: 1, gamenum: 3, count: 2000 };
const paid = { name: '20钻石', count: 20, addition: 0.07 };

it.each([
  [{}, { state: MatchState.early, countdown: 59 }, { status: '比赛还有59秒开始', caption: '提前报名' }],
  [{ signtimes: 1 }, { state: MatchState.early }, { caption: '进入游戏', isOff: true }],
  [{}, {}, { status: '比赛正在进行中，大奖等你拿', caption: '免费报名' }],
  [{ ...done, gamenum: 2 }, {}, { status: '我的积分2000     我的对局：2/3', caption: '进入游戏' }],
  [{ ...done, rank: 1 }, {}, { status: '我的积分2000  我的排名1', fee: '免费', bonus: undefined }],
  [{ ...done, rank: 3, count: 6900 }, {}, { status: '我的积分6900  我的排名3  升级还需要51积分' }],
  [
    { ...done, nextpay: paid },
    {},
    { status: '我的积分2000  我的排名未入榜  升级还需要51积分', bonus: '积分加成7%' },
  ],
  [{ ...done, rank: 3 }, { ranklist: [] }, { status: '我的积分2000  我的排名3' }],
  [done, { state: MatchState.over }, { status: '今日比赛结束' }],
])('tells %o in %o how he stands', (person, changes, expected) => {
  const info = anInfo(person, changes);
  const footer = footerOf(info, info.person!);
  expect({ ...footer, status: footer.status.replace(/<.*?>/g, '') }).toMatchObject(expected);
});
