import { type AnalyticsClient, hostBridges } from '../bridges/hostBridges';
import { BaoTiLeiXingID } from '../config/edition';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import { isIOS } from '../util/builds';
import { modifyVersion } from '../util/version';
import { storedDeviceId } from './deviceId';
import { type AppEvent, EventReports } from './eventReports';
import { THINKDATA_ANALYTICS_CONFIG as names } from './events';
import { exposureScene, getGoodsSceneCNName } from './goodsExposure';
import { AnalyticsClientType, LOGIN_ENUM, SCENE_STATUS } from './marks';
import { Stopwatch } from './stopwatch';
import { ThinkDataSDKConfig } from './thinkDataSDKConfig';

interface Goods {
  id?: number | string;
  shopid?: number | string;
  name?: string;
}

const LAUNCH = 53;

/** The versions above which an edition's host can carry the analytics client. */
const lastHostWithout: Record<number, string> = {
  [BaoTiLeiXingID.DVSK]: '4.9.25',
  [BaoTiLeiXingID.TROV]: '5.9.25',
  [BaoTiLeiXingID.VQSK]: '6.9.25',
  [BaoTiLeiXingID.TPMJ]: '7.9.25',
};

/** Tells what the player does: numbered events to our own receiver, named ones to the phone apps' analytics client. */
export class AnalyticsControl extends Stopwatch {
  private static shared?: AnalyticsControl;

  static new(): AnalyticsControl {
    return (AnalyticsControl.shared ??= new AnalyticsControl());
  }

  appKey?: number | string;
  groupId?: number | string;
  deviceID = '';
  ip: string | null = '';
  channel?: number | string;

  /** One of `SCENE_STATUS`. */
  sceneStatus: number = SCENE_STATUS.NONE;
  /** Set to mark the next goods shown, -1 to go by where the player is. */
  goodsExposureScene = -1;
  goodsInfo: Goods = {};

  private isInitConfig = false;
  private type: number = AnalyticsClientType.Android;
  private serverType = 13;
  private lastExposureScene = -1;
  private loginStep: number = LOGIN_ENUM.NONE;
  private client: AnalyticsClient | null = null;
  private reports = new EventReports(() => ({
    appKey: String(this.appKey),
    groupId: String(this.groupId),
    serverType: this.serverType,
  }));

  get clientType(): number {
    return this.type;
  }

  set clientType(type: number) {
    this.type = type;
    this.serverType = 14;
  }

  get clientTypeFormatString(): 'ios' | 'android' {
    return this.type === AnalyticsClientType.iOS ? 'ios' : 'android';
  }

  initConfig(): void {
    if (this.isInitConfig) return;
    this.isInitConfig = true;
    this.appKey = GameConfig.gameid;
    this.groupId = GameConfig.areaid;
    const { pc, iOS, Android } = AnalyticsClientType;
    this.clientType = pcFrame.PLATFORM === Platform.CEF ? pc : isIOS() ? iOS : Android;
    this.channel = String(GameConfig.channelid);
    this.ip = null;
    this.generateUUID();
  }

  generateUUID(): string {
    return (this.deviceID = storedDeviceId());
  }

  setGameId(id: number | string): void {
    this.appKey = id;
  }

  launch(): void {
    this.reports.send([this.event(LAUNCH, 'launch', { channelName: this.channel }, this.deviceID)]);
  }

  /** The player and the channel are written into the caller's record. With `now` the event does not wait for others. */
  evt(user: number | string, id: number, parameters: object | null = {}, now = false): void {
    const filled = Object.assign(parameters ?? {}, {
      userName: user,
      userId: user,
      channelName: this.channel,
    });
    const event = this.event(id, `自定义埋点${id}`, { ...filled });
    if (now) this.reports.send([event]);
    else this.reports.add(event);
  }

  private event(id: number, label: string, parameters: object, deviceId = 'no'): AppEvent {
    return {
      id: String(id),
      label,
      startTime: String(Date.now()),
      msgType: 1,
      deviceProfile: { deviceId, ip: this.ip },
      parameters,
      clientType: this.type,
    };
  }

  /** Only the phone apps have the client, and only from some version on. */
  initThinkingSDKConfig(edition: number): void {
    const isAndroid = pcFrame.PLATFORM === Platform.ANDROID_MOBILE;
    if (this.client || !(isAndroid || pcFrame.PLATFORM === Platform.IOS_MOBILE)) return;
    const last = lastHostWithout[edition];
    if (!last || (isAndroid && !isNewer(hostBridges.activity('getVersionName'), last))) return;
    const project = ThinkDataSDKConfig.getConfigByBaoTiLeiXing(edition);
    if (project) this.client = hostBridges.startAnalytics(project);
  }

  setThinkDataLogin(userId = '123'): void {
    this.client?.login(userId);
  }

  setThinkIdentify(deviceId = '-1'): void {
    this.client?.identify(deviceId);
  }

  setThinkDataSuperProperties(properties: object): void {
    this.client?.setSuperProperties(properties);
  }

  trackThinkDataInfo(name: string, properties: object = {}): void {
    this.client?.track(name, properties);
  }

  /** Without goods: something is offered. With goods: the player has tapped them, in the scene of the last offer. */
  trackThinkGoods(uiName: string, goods: Goods | null = null): void {
    const scene = exposureScene(this.goodsExposureScene, this.sceneStatus);
    this.goodsExposureScene = -1;
    if (!goods) this.lastExposureScene = scene;
    const shown = { exposure_scene: getGoodsSceneCNName(this.lastExposureScene), ui_name: uiName };
    if (!goods) return this.trackThinkDataInfo(names.GOODS_EXPOSURE, { ...shown, exposure_times: 1 });
    this.goodsInfo = goods;
    const bought = { name: goods.name || '', goods_id: idOf(goods), exposure_clicks: 1 };
    this.trackThinkDataInfo(names.GOODS_CLICKS, { ...shown, ...bought });
  }

  trackPayThinkGoods(orderId: number | string, rmb = false): void {
    this.trackThinkDataInfo(names.PAY_SCENE, {
      pay_scene: getGoodsSceneCNName(this.lastExposureScene),
      goods_id: idOf(this.goodsInfo),
      plover_order_id: orderId,
      pay_type: rmb ? '人民币' : '钻石购买',
    });
  }

  /** One of `loginStatus` for a step of `LOGIN_ENUM`, or for the last one given. */
  trackLoginData(status: number, step?: number): void {
    this.loginStep = step ?? this.loginStep;
    // A result that no button asked for belongs to no step.
    if (this.loginStep === LOGIN_ENUM.NONE) return;
    const { trackName, loginStatus, login_flow_info } = names.CLIENT_LOGIN;
    const text = login_flow_info[this.loginStep + status - loginStatus.clickBtn];
    this.trackThinkDataInfo(trackName, { login_flow: text });
  }

  getGoodsSceneCNName(scene: number): string {
    return getGoodsSceneCNName(scene);
  }
}

const isNewer = (version = '', last: string): boolean => modifyVersion(version) > modifyVersion(last);

const idOf = (goods: Goods): number | string => goods.id || goods.shopid || -1;

export const analyticsController = AnalyticsControl.new();
