import { isHuaWei, isOppo, isVivo, isXiaoMi, isYsdk } from '#framework/util/builds';
import { SDK_FLAG } from './sdkFlag';
import { SDK_FUNC_NAME } from './sdkFuncName';

interface StoreChannel {
  /** The native functions that load and show a rewarded video. */
  loadRewardVideo: string;
  showRewardVideo: string;
  /** First and last result code of the store's ads. */
  adCodeStart: number;
  adCodeEnd: number;
}

/** The stores that show their own ads. */
const ChannelPlist = {
  xiaomi: {
    loadRewardVideo: SDK_FUNC_NAME.ZW_LOAD_XM_VIDEO,
    showRewardVideo: SDK_FUNC_NAME.ZW_SHOW_XM_VIDEO,
    adCodeStart: SDK_FLAG.AD_XM_CLICK_ACTION,
    adCodeEnd: SDK_FLAG.AD_XM_SHOW_API,
  },
  huawei: {
    loadRewardVideo: SDK_FUNC_NAME.ZW_LOAD_HW_VIDEO,
    showRewardVideo: SDK_FUNC_NAME.ZW_SHOW_HW_VIDEO,
    adCodeStart: SDK_FLAG.AD_HW_CLICK_ACTION,
    adCodeEnd: SDK_FLAG.AD_HW_PROTOCOL_NO,
  },
  oppo: {
    loadRewardVideo: SDK_FUNC_NAME.ZW_START_OPPO_VIDEO,
    showRewardVideo: SDK_FUNC_NAME.ZW_SHOW_OPPO_VIDEO,
    adCodeStart: SDK_FLAG.AD_OPPO_CLICK_ACTION,
    adCodeEnd: SDK_FLAG.AD_OPPO_SHOW_ERROR,
  },
  vivo: {
    loadRewardVideo: SDK_FUNC_NAME.ZW_START_VIVO_VIDEO,
    showRewardVideo: SDK_FUNC_NAME.ZW_SHOW_VIVO_VIDEO,
    adCodeStart: SDK_FLAG.AD_VIVO_CLICK_ACTION,
    adCodeEnd: SDK_FLAG.AD_VIVO_SHOW_FAILED,
  },
  ysdk: {
    loadRewardVideo: SDK_FUNC_NAME.ZW_LOAD_YSDK_VIDEO,
    showRewardVideo: SDK_FUNC_NAME.ZW_SHOW_YSDK_VIDEO,
    adCodeStart: SDK_FLAG.AD_YSDK_CLICK_ACTION,
    adCodeEnd: SDK_FLAG.AD_YSDK_SHOW_API,
  },
} satisfies Record<string, StoreChannel>;

/** The ads of the store that this build comes from; most builds have none. */
class ChannelOperator {
  constructor(readonly nowChannel?: StoreChannel) {}

  loadRewardVideo(): string | undefined {
    return this.nowChannel?.loadRewardVideo;
  }

  showRewardVideo(): string | undefined {
    return this.nowChannel?.showRewardVideo;
  }

  isInADCode(code: number): boolean {
    const channel = this.nowChannel;
    return !!channel && channel.adCodeStart <= code && code <= channel.adCodeEnd;
  }
}

export class channelOpera {
  static _channel?: ChannelOperator;

  /** Chosen at the first call, when start-up knows the build's channel, and kept from then on. */
  static getChannel(): ChannelOperator {
    return (channelOpera._channel ??= new ChannelOperator(channelOpera.chooseChannel()));
  }

  static chooseChannel(): StoreChannel | undefined {
    if (isXiaoMi()) return ChannelPlist.xiaomi;
    if (isHuaWei()) return ChannelPlist.huawei;
    if (isOppo()) return ChannelPlist.oppo;
    if (isVivo()) return ChannelPlist.vivo;
    return isYsdk() ? ChannelPlist.ysdk : undefined;
  }
}
