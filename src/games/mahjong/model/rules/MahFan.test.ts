import { expect, it } from 'vitest';
import { getSummaryFanCntData } from './MahFan';
import { getHuSoundPath } from './winVoice';

it.each([
  { ids: [], name: '', points: 0, voices: [0, 0] },
  { ids: [117], name: '', points: 0, voices: [10_117, 0] },
  { ids: [62], name: '飘杠', points: 8, voices: [10_062, 0] },
  { ids: [1001, 14], name: '七客', points: 4, voices: [11_001, 10_014] },
  { ids: [14, 1001, 1004], name: '七客', points: 4, voices: [11_001, 10_014] },
  { ids: [56, 36], name: '三豪华七三飘', points: 256, voices: [10_056, 10_036] },
  { ids: [1004, 1002], name: '财杠飘', points: 8, voices: [110_003, 0] },
  { ids: [1001, 1004], name: '杠爆', points: 4, voices: [110_001, 0] },
  { ids: [55, 1005], name: '双飘双杠', points: 32, voices: [10_055, 11_005] },
  { ids: [1003, 1001], name: '', points: 0, voices: [11_001, 11_003] },
])('the fans $ids are "$name"', ({ ids, name, points, voices }) => {
  const fans = ids.map(nFanID => ({ nFanID }));
  expect(getSummaryFanCntData(fans)).toMatchObject({ fanName: name, fanPoint: points });
  expect(Object.values(getHuSoundPath(fans))).toEqual(voices);
});
