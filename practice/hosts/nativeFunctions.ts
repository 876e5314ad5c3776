import { SDK_FLAG } from '#platform/sdk/sdkFlag';
import type { NativeLayer } from './nativeLayer';
import { pickPhoto } from './photoAlbum';
import { playRewardedVideo } from './rewardedVideo';
import { store as payingStore } from './store';

/** Does what a native function does on a phone. `args` is what the client has sent. */
export type NativeFunction = (args: unknown, phone: NativeLayer) => string | undefined;

/** A function whose outcome is a later result. */
const reports =
  (code: number, message: string | object = ''): NativeFunction =>
  (_, phone) =>
    phone.report(code, typeof message === 'string' ? message : JSON.stringify(message));

/** A function that tells something at once, or has nothing to tell. */
const answers =
  (text = ''): NativeFunction =>
  () =>
    text;

const login: NativeFunction = (_, phone) =>
  phone.report(
    SDK_FLAG.LOGIN_SUCCESS,
    JSON.stringify({ uid: `${phone.id}-player`, session: `${phone.id}-session` }),
  );
/** The wallets get the pay request as the text in a list, the stores get it bare. */
const pay: NativeFunction = (args, phone) => {
  const request = Array.isArray(args) ? JSON.parse(args[0]) : args;
  payingStore.pay(request, (code, message) => phone.emit(code, message));
  return undefined;
};

/** What every phone can do. */
const everywhere: Record<string, NativeFunction> = {
  login,
  WXLogin: login,
  apple_login: login,
  yidonglogin_login: login,
  logout: answers(),

  payForProduct: pay,
  alipayopen_pay: pay,
  IAP: pay,

  sdk_init: answers(),
  vkr_datafun_get_deviceid: (_, phone) => phone.report(1001002, phone.id),
  getDeviceID: (_, phone) => phone.id,
  getBundleVersion: answers('1.0.35'),
  getPhoneType: answers('Practice phone'),
  getPhoneVersion: answers('17.0'),
  getHasSimCard: answers('true'),
  canOpenUrl: answers('true'),
  getBatteryLevel: answers('0.8'),

  sysfunc_copy_clipboard: (args, phone) => {
    [phone.clipboard] = args as [string];
    return undefined;
  },
  sysfunc_get_clipboardcontent: (_, phone) => phone.report(1001003, phone.clipboard),

  select_picture_upload: (_, phone) => {
    pickPhoto((code, message) => phone.emit(code, message));
    return undefined;
  },
  sysfunc_save_image_to_gallery: reports(SDK_FLAG.DOWNLOAD_PHOTO_TO_ALBUM_SUCCESS),
  jump_permission_system: answers(),
  sysfunc_jump_permission_system: answers(),

  enterGame: answers(),
  talkingdata_onRegister: answers(),
  talkingdata_onLogin: answers(),
  talkingdata_onPay: answers(),
  bugly_upload_exception: answers(),
};

/** The rewarded videos of the stores: how to load and show one, and the first of its result codes. */
const stores = {
  vivo: ['vivoad_start_video', 'vivoad_show_video', SDK_FLAG.AD_VIVO_CLICK_ACTION],
  oppo: ['start_oppo_video_ad', 'show_oppo_video_ad', SDK_FLAG.AD_OPPO_CLICK_ACTION],
  huawei: ['huaweiad_load_video', 'huaweiad_show_video', SDK_FLAG.AD_HW_CLICK_ACTION],
  ysdk: ['ysdkad_load_rewardvideo', 'ysdkad_show_rewardvideo', SDK_FLAG.AD_YSDK_CLICK_ACTION],
  appstore: ['load_toutiao_rewardvideo_ad', 'show_toutiao_rewardvideo_ad', 93000],
} as const;

export type Store = keyof typeof stores;

const CLOSED = 1;
const SHOWN = 3;
const READY = 4;
const WATCHED = 5;

export function nativeFunctions(store?: Store): Map<string, NativeFunction> {
  if (!store) return new Map(Object.entries(everywhere));
  const [load, show, base] = stores[store];
  const showVideo: NativeFunction = (_, phone) => {
    phone.report(base + SHOWN);
    playRewardedVideo().then(isWatched => {
      if (isWatched) phone.emit(base + WATCHED);
      phone.emit(base + CLOSED);
    });
    return undefined;
  };
  return new Map(Object.entries({ ...everywhere, [load]: reports(base + READY), [show]: showVideo }));
}
