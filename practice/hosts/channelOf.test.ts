import { expect, it } from 'vitest';
import packaged from '../../assets/resources/config/package.json';
import { channelOf } from './channelOf';

it.each([
  ['', packaged.channelid],
  ['?edition=trov', 10002002],
  ['?host=android', 10002001],
  ['?host=android&store=huawei', 60006001],
  ['?host=ios', 200015001],
  ['?host=wechat&edition=trov', 10019002],
  ['?host=wechat&channel=10035001', 10035001],
])('"%s" opens channel %i', (query, channel) => {
  expect(channelOf(query)).toBe(channel);
});
