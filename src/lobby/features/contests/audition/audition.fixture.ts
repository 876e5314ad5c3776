import { UserData } from '#session/userData';
import { auditionRankData } from './auditionRankData';
import { PERIODS, RANK_TYPE } from './config';
import { firstFrameOf } from './parts/headFrames';
import { readBoard, readNewStars } from './records';

const NAMES = ['采莲人', '湖心老叶', '荷塘月色的守望者', '小桥流水', '晚风', ''];

export const gold = (amount: number) => ({ type: 'gold', params: String(amount), name: '金币' });
export const coupons = (count: number, name: string) => ({ type: 'prop', params: `130042,${count}`, name });
const diamonds = { type: 'diamond', params: '280', name: '钻石' };
const frame = (id: number) => ({ type: 'timeprop', params: `${id},30`, name: '头像框' });

/** As the service sends it. */
export const sentBoard = (firstFrame = 120319) => ({
  list: Array.from({ length: 60 }, (_, i) => ({
    nickname: NAMES[i % NAMES.length],
    count: 98_600 - i * 1500,
  })),
  person: { rank: 128, count: 12_860 },
  lifetime: 3_100_000,
  awards: {
    1: [frame(firstFrame), coupons(120_000, '购物卡')],
    2: [frame(firstFrame + 1), coupons(30_000, '话费')],
    3: [frame(firstFrame + 2), gold(880_000)],
    10: [frame(firstFrame + 3), diamonds],
    50: [gold(60_000), coupons(1500, '福利券')],
  },
  ext: {
    1: { realvalue: 1888 },
    2: { realvalue: 588 },
    3: { realvalue: 288 },
    10: { realvalue: 128 },
    50: { realvalue: 38 },
  },
});

/** All four boards, and a player who has signed up and for whom monthly prizes wait. */
export function fillAudition(): void {
  for (const period of PERIODS)
    for (const kind of Object.values(RANK_TYPE))
      auditionRankData.setBoard(period, kind, readBoard(sentBoard(firstFrameOf(period))));
  const star = (need: number) => ({ need, awards: [gold(30_000), diamonds] });
  auditionRankData.newStars = readNewStars({ year: star(10_300), month: star(100) });
  auditionRankData.applyInfo = {
    name: '林小岚',
    mobile: '13800001234',
    addr: '浙江省,杭州市,湖滨路8号,2单元',
  };
  auditionRankData.red = 1;
  UserData.auditionMatchScore = 12_860;
}
