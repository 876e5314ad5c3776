import settings from '#settings';

/** All that a deployment can set, and what holds where it sets nothing: no address means no such service. */
const unset = {
  /** The gateways, one address for each server set: internal test, grey release, production. */
  servers: { lobby: [''], im: [''], exchange: [''] },
  keys: {
    // The cipher of the packets: on which key a link begins, and from which block each packet starts.
    bootstrap: '',
    desktopShell: '',
    iv: '',
    // What the client shares with the activity servers, the partner platform and the order service.
    urlSign: '',
    partnerClient: '',
    orderSign: '',
  },

  /**
   * The services know a claim or an order that comes again by its `reqid`, and answer as before. Where they don't, a
   * lost answer stays lost: it would be done twice.
   */
  answersAgain: false,
  orders: '',
  /** The page on which gold is charged to the phone bill. */
  carrierRecharge: '',
  onlineCounts: '',
  realName: '',
  /** The host of the profile, the ads and the game records. */
  operations: '',
  /**
   * Services that can have hosts of their own: one for the public and, with some, one for the developers' server sets.
   * What has none lies on the operations host.
   */
  services: {
    activities: ['', ''],
    /** The activities that come again under the month of their first run. */
    activitySeries: ['', ''],
    audition: [''],
    onlineMatch: ['', ''],
    certificates: [''],
    /** Draws heads from photos. */
    portraits: ['', ''],
    feedback: [''],
    /** The pages about the guardianship of minors. */
    guardianship: [''],
  },
  /** The host of the ads' pictures. */
  pictures: '',
  /** Makes new accounts out of old ones. */
  accounts: '',
  /** Changes nicknames; `key` signs the calls. */
  userInfo: { address: '', key: '' },
  analytics: {
    /** Takes the client's own event reports. */
    receiver: '',
    /** Project ids and receivers of the analytics client; the first pair serves the collection edition. */
    projects: ['', ''],
    hosts: ['', ''],
  },

  weChat: {
    /** The app and its package at the partner platform. */
    partnerAppId: '',
    partnerPackageId: '',
    partnerLogin: '',
    partnerTrade: '',
    /** The app's goods at Midas, WeChat's own payment. */
    midasOfferId: '',
    /** Host of the pictures that go into WeChat's conversations. */
    pictures: '',
    /** The picture of an invitation to a private card table: the id under which WeChat has approved it, and its address. */
    invitationPictureId: '',
    invitationPicture: '',
    /** The same for a mahjong table. */
    mahjongInvitationPictureId: '',
    mahjongInvitationPicture: '',
    /** The web build's own id at WeChat, and where WeChat asks a player for his consent. */
    webAppId: '',
    authorise: '',
    /** The login page to which WeChat sends a player of a developer's page, which it would not accept itself. */
    loginPage: '',
    // Each for the public and for a developer's page.
    signServices: ['', ''],
    syncServices: ['', ''],
  },
  /** The mahjong edition's application id for payments inside WeChat. */
  wechatPayAppId: 0,
  /** The goods that the App Store has for a month card that renews itself. Without them it isn't offered there. */
  appStoreSubscription: { shopid: 0, pid: 0 },
  /** The place for rewarded videos that the mini-game host has given to the mahjong edition. */
  videoAdId: '',
  /** The app's id at the payment platform. */
  ploverAppId: 0,
  /** The app's id at the host of the plug-in games, and the screen to which these lead back. */
  pluginHostAppId: '',
  hostActivity: '',

  /** By game id. */
  games: {} as Record<number, DeployedGame | undefined>,
  /** Where the agreements lie, by file name, if not beside the page; "{channel}" stands for the channel id. */
  agreements: {} as Record<string, string | undefined>,
  customerServicePhone: '',
  customerServiceQQ: '',
  /** The word by which the prize exchange names the gift cards of its partner. */
  giftCard: '购物卡',
  exchange: {
    /** The words for the cards of two more retailers. */
    otherGiftCards: ['超市卡', '加油卡'],
    /** Where the partner's cards are paid into an account, and where they can be sold. */
    giftCardAccount: '',
    giftCardResale: '',
    /** Leads into the app that redeems codes for phone credit. */
    phoneCreditApp: '',
  },
  /** The contest on television for which the audition selects players; the mascot recommends it. */
  tvContest: { name: '电视棋牌大赛', desc: '小岚推荐：和我一起上电视比赛吧！' },
  /** What the online match is called, and where there is little room. */
  onlineMatch: { title: '双扣线上赛', short: '线上赛' },

  // Lists of player numbers and device ids, with commas between them.
  /** Whose log may be read on his device. */
  logs: { players: '', devices: '' },
  /** Who may move game records to the server and back. */
  recordNumid: '',
};

interface DeployedGame {
  /** Login page of a web game. */
  url?: string;
  /** The id of an app under which the plug-in framework knows it. */
  pluginId?: string;
  /** The numbers under which it was approved. A channel type can have its own: `versionNumber_60006`. */
  versionNumber?: string;
  [channelVersionNumber: `versionNumber_${number}`]: string | undefined;
}

const given: Partial<Record<string, unknown>> = settings;

/** The addresses, keys and ids with which this client was built: the file in `settings/`, completed. */
export const deployment = Object.fromEntries(
  Object.entries(unset).map(([name, value]) => [
    name,
    typeof value === 'object' ? { ...value, ...(given[name] as object) } : (given[name] ?? value),
  ]),
) as typeof unset;
