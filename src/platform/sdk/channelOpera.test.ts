import { afterEach, expect, it } from 'vitest';
import { GameConfig } from '#framework/config/gameConfig';
import { channelOpera } from './channelOpera';
import { rewardVideos } from './rewardVideo';
import { SDK_FLAG } from './sdkFlag';

const { channeltype } = GameConfig;
afterEach(() => {
  GameConfig.channeltype = channeltype;
  channelOpera._channel = undefined;
});

it.each([
  [10035, 'miad_load_reward_video', 66000, 66011],
  [60006, 'huaweiad_load_video', 98000, 98021],
  [60001, 'start_oppo_video_ad', 62000, 62012],
  [60030, 'vivoad_start_video', 60000, 60012],
  [10017, 'ysdkad_load_rewardvideo', 70000, 70011],
])('channel %i loads its videos by %s and takes the codes %i to %i', (channel, load, first, last) => {
  GameConfig.channeltype = channel;
  const operator = channelOpera.getChannel();
  GameConfig.channeltype = 10002;
  expect(channelOpera.getChannel().loadRewardVideo()).toBe(load);
  expect(rewardVideos).toContainEqual({ load, show: operator.showRewardVideo() });
  expect([first - 1, first, last, last + 1].map(code => operator.isInADCode(code))).toEqual([
    false,
    true,
    true,
    false,
  ]);
});

it('knows no ads on the official channel', () => {
  const codes = Object.entries(SDK_FLAG).filter(([name]) => name.startsWith('AD_'));
  expect(codes).toHaveLength(87);
  expect(codes.filter(([, code]) => channelOpera.getChannel().isInADCode(code))).toEqual([]);
});
