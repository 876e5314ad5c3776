import * as read from '#framework/format/read';
import { sound } from '#framework/sound/sound';
import { isAndroidMode, isWeChatMode, isXiaoMi } from '#framework/util/builds';
import { channelOpera } from '#platform/sdk/channelOpera';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { WxUtil } from '#platform/weChat/wxUtil';
import { UserData } from '#session/userData';
import { inThisVisit } from '#session/visit';
import { HallData } from '../data/hallData';
import { SoundConfig } from '../data/soundConfig';
import { showMessage } from './openBoxes';
import { hideWaiting, showWaiting } from './waits';

/** What has happened to an ad: the last two digits of the phone's result codes. */
const AdResult = {
  AD_RET_CLICK: 0,
  AD_RET_CLOSE: 1,
  AD_RET_ERROR: 2,
  AD_RET_SHOW: 3,
  AD_RET_READY: 4,
  AD_RET_DONE: 5,
  AD_RET_AWARD: 6,
  AD_RET_LOADED: 7,
  AD_RET_LOADING: 8,
  AD_RET_LOAD_API: 9,
  AD_RET_CHECK_FAILED: 10,
  AD_RET_SHOW_API: 11,
  AD_RET_SHOW_FAILED: 12,
} as const;

const readHost = read.record({ VideoAdId: read.text });

/** First and last code of the ads on an iPhone. */
const IPHONE_CODES = [93000, 93008];

/** What the player earns by the video that he has asked for. */
let claim: (() => void) | null = null;
/** He was told that there is none, and does something else by now: none begins any more. */
let hasFailed = false;
let isSilenced = false;

/** Shows a video for which the player gets gold. `watched` is called once he has seen it to the end. */
export function showRewardedVideo(gold: number, watched: () => void): void {
  claim = inThisVisit(watched);
  hasFailed = false;
  showWaiting('正在为您准备广告~');
  if (isWeChatMode()) return showInWeChat();
  const phone = thirdSdkManager.getInstance();
  phone.addThirdSdkListener(onRewardedVideo);
  const { numid } = UserData;
  const order = isXiaoMi() ? ['support', String(gold), '金币', numid] : [numid, '看视频领金币', gold, ''];
  phone.loadRewardVideo(order, isLoading => {
    if (!isLoading) fail();
  });
}

/** Nobody waits for the video any more. */
export function forgetRewardedVideo(): void {
  if (claim) thirdSdkManager.getInstance().delThirdSdkListener(onRewardedVideo);
  claim = null;
  restoreMusic();
}

/** The phone knows it by its name. */
function onRewardedVideo(code: number, message: string): void {
  const result = resultIn(code);
  if (hasFailed && result !== AdResult.AD_RET_DONE) return;
  const isLoaded = result === AdResult.AD_RET_LOADED && isAndroidMode() && String(message).includes('VIDEO');
  if (result === AdResult.AD_RET_READY || isLoaded) {
    makeWay();
    thirdSdkManager.getInstance().showRewardVideo();
  } else if (result === AdResult.AD_RET_DONE) finish();
  // The video may run all the same, so he keeps what he earns by it.
  else if (result === AdResult.AD_RET_ERROR || result === AdResult.AD_RET_SHOW_FAILED) tellFailure();
  // The end of the video may still be reported.
  else if (result === AdResult.AD_RET_CLOSE) restoreMusic();
}

function showInWeChat(): void {
  const { VideoAdId } = readHost(HallData.getPlatFormConfig());
  if (!VideoAdId) return fail();
  WxUtil.showVideoAd(result => {
    const { isWillShowVideo, isSuccess, errMsg } = result || {};
    if (isWillShowVideo) return makeWay();
    hideWaiting();
    if (isSuccess) return finish();
    restoreMusic();
    showMessage(errMsg);
  }, VideoAdId);
}

/** Nothing for what doesn't concern this phone's ads. */
function resultIn(code: number): number | undefined {
  const isAd = isAndroidMode()
    ? channelOpera.getChannel().isInADCode(code)
    : code >= IPHONE_CODES[0] && code <= IPHONE_CODES[1];
  return isAd ? code % 100 : undefined;
}

function makeWay(): void {
  sound.stopMusic();
  isSilenced = true;
  hideWaiting();
}

function finish(): void {
  const watched = claim;
  forgetRewardedVideo();
  watched?.();
}

function fail(): void {
  forgetRewardedVideo();
  tellFailure();
}

function tellFailure(): void {
  hasFailed = true;
  restoreMusic();
  hideWaiting();
  showMessage('广告加载失败');
}

function restoreMusic(): void {
  if (isSilenced) sound.playMusic(SoundConfig.hallbg, true, 'hall');
  isSilenced = false;
}
