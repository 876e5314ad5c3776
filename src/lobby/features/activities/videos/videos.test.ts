import { expect, it, vi } from 'vitest';
import { pfbm } from '#framework/ui/pfbm';
import * as builds from '#framework/util/builds';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { showVideos } from '#lobby/base/screens/showVideos';
import { isOpen, play, press, textIn, textsIn, useLobby } from '#lobby/lobby.fixture';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { WxUtil } from '#platform/weChat/wxUtil';
import { UserData } from '#session/userData';
import VideoAwardLayer from './VideoAwardLayerScreen';

const lobby = useLobby({ VideoAwardLayer });

type Result = Parameters<Parameters<typeof WxUtil.showVideoAd>[0]>[0];

/** The mini-game host plays the video, and tells so many times how it has ended. */
async function watch(results: Result[], VideoAdId = 'unit'): Promise<void> {
  const inWeChat = vi.spyOn(builds, 'isWeChatMode').mockReturnValue(true);
  vi.spyOn(HallData, 'getPlatFormConfig').mockReturnValue({ VideoAdId });
  vi.spyOn(WxUtil, 'showVideoAd').mockImplementation(tell => {
    for (const result of results) tell(result);
  });
  await press('VideoAwardLayer', 'btnWatch');
  inWeChat.mockRestore();
}

const SEEN = { isSuccess: true };

it('pays once for each video, and hides after the last', async () => {
  const before = lobby.player.diamonds;
  showVideos('diamond');
  await play();
  for (const amount of ['x1', 'x2']) {
    expect(textsIn('VideoAwardLayer')).toContain(amount);
    await watch([{ isWillShowVideo: true }, SEEN, SEEN]);
    await press('awardBox', 'btnTake');
  }
  expect(lobby.awards).toEqual([{ diamond: 1 }, { diamond: 2 }]);
  expect([lobby.player.diamonds, isOpen('VideoAwardLayer')]).toEqual([before + 3, false]);

  showVideos('diamond');
  await play();
  await watch([SEEN]);
  expect(textIn('messageBox1')).toBe('今日已经领取完!');
});

it.each<[Result[], string, string]>([
  [[{ isSuccess: false, errMsg: '观看完整视频才能领取奖励!' }], 'unit', '观看完整视频才能领取奖励!'],
  [[false], 'unit', '系统开小差了，请稍后再试~'],
  [[SEEN], '', '广告加载失败'],
])('pays nothing after %j with the unit "%s"', async (results, unit, message) => {
  showVideos('gold');
  await play();
  await watch(results, unit);
  expect([textIn('messageBox1'), isOpen('waitingLayer'), lobby.awards]).toEqual([message, false, []]);
  expect(Number(UserData.sr)).toBe(lobby.player.gold);
});

it('waits for no video any more once he has gone, or it would begin over his next hand', async () => {
  const phone = thirdSdkManager.getInstance();
  vi.spyOn(phone, 'loadRewardVideo').mockReturnValue();
  const listeners = phone.functionMap.size;
  showVideos('gold');
  await play();
  await press('VideoAwardLayer', 'btnWatch');
  expect(phone.functionMap.size).toBe(listeners + 1);
  pfbm.closeView('waitingLayer');
  await press('VideoAwardLayer', 'btnClose');
  expect(phone.functionMap.size).toBe(listeners);
});

it('takes no reply that somebody else has asked for', async () => {
  showVideos('gold');
  await play();
  for (const reqType of ['getInfo', 'getAward'])
    lobbyAwardController.onReqLobbyAward({ awardType: 3, reqType }, 7755);
  await play();
  expect([textsIn('VideoAwardLayer').includes('x500'), lobby.awards]).toEqual([true, []]);
});
