import { ChannelListID } from '#framework/config/channel';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';

/** A web address by channel id. */
type Addresses = Record<number, string>;

/** All agreements come with the client and lie beside its page. */
const addressesOf = (name: string, channels: number[]): Addresses =>
  Object.fromEntries(
    channels.map(id => [
      id,
      (deployment.agreements[name] ?? `agreements/${name}.html`).replace('{channel}', `${id}`),
    ]),
  );

/** The channels with agreements of their own, one line for each edition. */
const channels = [
  10002002, 10035002, 60001002, 60030002, 60006002, 10035001, 60001001, 60030001, 60006001, 10017101,
  10035004, 60001004, 60030004, 60006004, 10017104, 10035003, 60001003, 60030003, 60006003,
];

export const LoadingConfig = {
  /** By channel type: whether the stored session logs in by itself. */
  autoLoginChannel: {
    [ChannelListID.IOS_APPSTORE]: 1,
    [ChannelListID.ANDROID_NORMAL]: 1,
    [ChannelListID.ANDROID_GAME_WECHAT]: 1,
    7007: 0,
  } as Record<number, number>,

  privateHtml: addressesOf('privacy', channels),
  userProtocolHtml: addressesOf('user', channels),
  loginHtml: addressesOf('login', channels),
  /** Which personal data are collected, and with whom they are shared. */
  userChannelHtml: addressesOf('collected', channels),
  shareChannelHtml: addressesOf('shared', [...channels, 10002102, 10002202]),
  autoRenewHtml: addressesOf('renewal', [60006002, 60006001, 60006004, 60006003]),
  storeProtocoHtml: addressesOf('purchase', [10002002]),
};

/** The address for the running channel. Those without one of their own have that of the official channel or, for renewals, of the only store that offers them. */
export const agreementFor = (addresses: Addresses): string =>
  addresses[GameConfig.channelid] ?? addresses[10002002] ?? addresses[60006002];
