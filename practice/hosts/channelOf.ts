import { ChannelListID } from '#framework/config/channel';
import { BaoTiLeiXingID } from '#framework/config/edition';

/** The stores that the stand-ins for hosts come from. */
const stores: Record<string, number> = {
  ios: ChannelListID.IOS_APPSTORE,
  wechat: ChannelListID.ANDROID_GAME_WECHAT,
};

/** The channel that a page's address asks for: the one it names, or else its edition in its host's store. */
export function channelOf(query: string): number {
  const address = new URLSearchParams(query);
  const channel = address.get('channel');
  if (channel) return Number(channel);
  const store = stores[address.get('host') ?? ''] ?? ChannelListID.ANDROID_NORMAL;
  const editions: Record<string, number> = BaoTiLeiXingID;
  const edition = editions[address.get('edition')?.toUpperCase() ?? ''] ?? BaoTiLeiXingID.DVSK;
  return store * 1000 + edition;
}
