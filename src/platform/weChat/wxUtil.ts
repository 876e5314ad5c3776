import { hostBridges } from '#framework/bridges/hostBridges';
import { type StartOptions, weChatPage } from './runtime';
import { getWxSessionCode, login, setBtnInfo } from './wxLogin';
import { showVideoAd } from './wxVideoAd';

interface ShareEntry {
  imageUrlId: string;
  imageUrl: string;
  shareType: number;
}

let hearsShows = false;
let launchRead = false;
let enterRead = false;

/** WeChat's own services. Outside WeChat nothing here does or reports anything. */
export const WxUtil = {
  /** Where the outcome of a purchase with the customer service would go. */
  payEndCallBack: null as ((...result: never[]) => void) | null,

  setBtnInfo,
  login,
  getWxSessionCode,
  showVideoAd,

  /** The level is a part of 1; one that the phone does not tell counts as full. */
  getBatteryInfo(cb: (level: number) => void): void {
    weChatPage.wx?.getBatteryInfo({
      success: ({ level }) => cb(level < 0 ? 1 : level / 100),
      fail: () => cb(1),
    });
  },

  onNetworkStatusChange(cb: (isConnected: boolean, networkType: string) => void): void {
    weChatPage.wx?.onNetworkStatusChange(({ isConnected, networkType }) => cb(isConnected, networkType));
  },

  /** The first callback counts. */
  onShow(cb: (options: StartOptions) => void): void {
    if (hearsShows || !weChatPage.wx) return;
    hearsShows = true;
    weChatPage.wx.onShow(cb);
  },

  /** How the game was started, told once. */
  getLaunchOptionsSync(): StartOptions | null {
    if (launchRead || !weChatPage.wx) return null;
    launchRead = true;
    console.log('冷启动数据');
    return weChatPage.wx.getLaunchOptionsSync();
  },

  getEnterOptionsSync(): StartOptions | undefined {
    if (enterRead || !weChatPage.wx) return undefined;
    enterRead = true;
    return weChatPage.wx.getEnterOptionsSync();
  },

  shareFriends(
    title: string,
    roomId: number | string,
    { imageUrlId, imageUrl, shareType }: ShareEntry,
  ): void {
    const query = `type=${shareType}&timeData=${Date.now()}&roomID=${roomId}`;
    weChatPage.wx?.shareAppMessage({ title, imageUrlId, imageUrl, query });
  },
};

hostBridges.miniGame = {
  onNetworkStatusChange: WxUtil.onNetworkStatusChange,
  menuButton() {
    const { wx } = weChatPage;
    return wx
      ? { left: wx.getMenuButtonBoundingClientRect().left, screenWidth: wx.getSystemInfoSync().screenWidth }
      : null;
  },
};
