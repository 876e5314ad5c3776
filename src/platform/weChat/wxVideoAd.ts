import { type RewardedVideoAd, weChatPage } from './runtime';

/** `isWillShowVideo` comes before the video. After it `isSuccess` tells whether the player has seen all of it. */
interface VideoResult {
  isWillShowVideo?: boolean;
  isSuccess?: boolean;
  errMsg?: string;
}

/** A failure comes as (false, result). */
type VideoCallback = (result: VideoResult | false, failure?: VideoResult) => void;

/** WeChat has one for the whole run, whatever unit is asked for later. */
let ad: RewardedVideoAd | undefined;

export function showVideoAd(cb: VideoCallback, adUnitId?: string): void {
  const { wx } = weChatPage;
  if (!wx) return;
  if (!adUnitId) return console.error('广告id未配置!');
  ad ??= wx.createRewardedVideoAd({ adUnitId });
  const video = ad;
  video.offClose();
  video.offError();
  video.onError(failure => cb(false, { ...failure, isSuccess: false }));
  video.onClose(result => cb({ isSuccess: !!result?.isEnded, errMsg: '观看完整视频才能领取奖励!' }));
  video.load().then(() => {
    cb({ isWillShowVideo: true });
    video.show().catch(comesAsEvent);
  }, comesAsEvent);
}

const comesAsEvent = (): void => {};
