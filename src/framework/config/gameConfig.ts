import { ChannelListID } from './channel';
import { BaoTiLeiXingID, UniquePackageName } from './edition';
import { chooseServers } from './servers';

/** The configuration of the process. Start-up writes it once; after that it is only read. */
export const GameConfig = {
  /** Server set: 0 internal test ("内网"), 1 grey release ("灰度"), 2 production ("正式"); -1 until start-up. */
  value: -1,
  /** Distribution channel id; `decodeChannelId` splits it into the next two. */
  channelid: 10002002,
  /** Edition of the installed app, one of `BaoTiLeiXingID`. */
  baotileixing: BaoTiLeiXingID.TROV as number,
  /** One of `ChannelListID`. */
  channeltype: ChannelListID.ANDROID_NORMAL as number,
  areaid: 10,
  /** Sent with the room-tree requests. */
  areatypeid: 301,
  gameid: 42108,
  lobbyid: 42108,
  /** The lobby's former id, under which the product lists, the mail and the logout status are still asked for. */
  lobby_old_id: 1600,
  appid: 1083,
  packageid: 7577,
  platform_id: 40005,
  platform_name: 'tqvax',
  /** Sent in pay orders. */
  osver: 3000100,
  /** Version of the installed package. */
  version: '1.0.35',
  /** Version of the lobby's resources. */
  resversion: '1.42108.220228.1',
  wxMiniVersion: '1.1.14',
  /** Edition whose art is shown, one of `BaoTiLeiXingID`. */
  skinId: BaoTiLeiXingID.TROV as number,

  // Not read by the client itself: part of the record that host pages see.
  shopid: 51,
  testmode: false,
  gamerServerUrl: '',
  parentUrl: '',
  privacyUrl: '',

  isSkin(): boolean {
    return this.skinId !== BaoTiLeiXingID.TROV;
  },

  /** The name ending of the running skin, as in "_DVSK"; empty for the collection edition. */
  get skinName(): string {
    return this.isSkin() ? `_${UniquePackageName[this.skinId]}` : '';
  },

  /** Takes over the addresses of the server set `value`. */
  srsReset(): void {
    chooseServers(this.value);
    if (this.value === 1) this.areatypeid = 1301;
  },
};

const PRODUCTION = 2;

export const isOnTestServers = (): boolean => GameConfig.value < PRODUCTION;
