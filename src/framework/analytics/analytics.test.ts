import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { hostBridges } from '../bridges/hostBridges';
import { deployment } from '../config/deployment';
import { BaoTiLeiXingID } from '../config/edition';
import { Platform } from '../config/platform';
import { Net } from '../http/net';
import { pcFrame } from '../pcFrame';
import { AnalyticsControl } from './analyticsController';
import { LOGIN_ENUM, SCENE_STATUS } from './marks';

let control: AnalyticsControl;
let batches: any[];
let tracked: [string, object][];

beforeEach(() => {
  vi.useFakeTimers({ now: 1000 });
  localStore.clear();
  deployment.analytics = { receiver: 'http://r/tqrd/json', projects: ['a', 'b'], hosts: ['own/', 'other'] };
  batches = [];
  tracked = [];
  vi.spyOn(Net.ajax, 'postByAllUrl').mockImplementation(
    (_, body) => void batches.push(JSON.parse(String(body))),
  );
  hostBridges.startAnalytics = () => ({
    login() {},
    identify() {},
    setSuperProperties() {},
    track: (name, properties) => tracked.push([name, properties]),
  });
  control = new AnalyticsControl();
  control.initConfig();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  deployment.analytics = { receiver: '', projects: [], hosts: [] };
  hostBridges.startAnalytics = () => null;
  hostBridges.activity = () => undefined;
  Reflect.deleteProperty(pcFrame, 'PLATFORM');
});

describe('our own reports', () => {
  it('go out in batches of twenty, each event as it was told', () => {
    const told = { label: 'first' };
    control.evt('player', 10001, told);
    told.label = 'changed';
    for (let i = 0; i < 18; i++) control.evt('player', 10002);
    expect(batches).toEqual([]);
    control.evt('player', 10003, null, true);
    expect(batches.map(b => b.appEvents.length)).toEqual([1]);
    control.evt('player', 10002);
    expect(batches.map(b => b.appEvents.length)).toEqual([1, 20]);
    expect(told).toMatchObject({ userName: 'player', channelName: '10002002' });
    expect(JSON.stringify({ ...batches[1], appEvents: batches[1].appEvents.slice(0, 1) })).toBe(
      '{"appKey":"42108","groupId":"10","serverType":14,"appEvents":[{"id":"10001","label":"自定义埋点10001",' +
        '"startTime":"1000","msgType":1,"deviceProfile":{"deviceId":"no","ip":null},' +
        '"parameters":{"label":"first","userName":"player","userId":"player","channelName":"10002002"},"clientType":1}]}',
    );
  });

  it('name the device at the launch only', () => {
    control.channel = 5;
    control.launch();
    const [event] = batches[0].appEvents;
    expect(event).toMatchObject({ id: '53', label: 'launch', parameters: { channelName: 5 } });
    expect(event.deviceProfile.deviceId).toMatch(
      /^[\dA-F]{8}-[\dA-F]{4}-4[\dA-F]{3}-[89AB][\dA-F]{3}-[\dA-F]{12}$/,
    );
    expect(localStore.getItem('LOCAL_UUID_RANDOM_KESTREL')).toBe(event.deviceProfile.deviceId);
    expect(new AnalyticsControl().generateUUID()).toBe(event.deviceProfile.deviceId);
  });

  it('keep what was set after the start', () => {
    control.channel = 7;
    control.deviceID = 'of the host';
    control.initConfig();
    expect(control).toMatchObject({ channel: 7, deviceID: 'of the host' });
  });
});

describe('the analytics client', () => {
  const started = (platform: Platform, edition: number, hostVersion?: string) => {
    pcFrame.PLATFORM = platform;
    hostBridges.activity = () => hostVersion;
    control.initThinkingSDKConfig(edition);
    control.trackThinkDataInfo('event');
    return tracked.length > 0;
  };

  it.each([
    [Platform.ANDROID_MOBILE, BaoTiLeiXingID.TROV, '5.9.25', false],
    [Platform.ANDROID_MOBILE, BaoTiLeiXingID.TROV, '5.9.26', true],
    [Platform.ANDROID_MOBILE, BaoTiLeiXingID.TPMJ, '5.9.26', false],
    [Platform.ANDROID_MOBILE, 5, '9.0.0', false],
    [Platform.IOS_MOBILE, BaoTiLeiXingID.DVSK, undefined, true],
    [Platform.WEB, BaoTiLeiXingID.DVSK, '9.0.0', false],
  ])('on platform %i, edition %i, host %s: %s', (platform, edition, version, runs) => {
    expect(started(platform, edition, version)).toBe(runs);
  });

  it('hears in which scene goods were shown and tapped', () => {
    started(Platform.IOS_MOBILE, BaoTiLeiXingID.DVSK);
    tracked = [];
    const show = (status: number, marked = -1, goods?: object) => {
      Object.assign(control, { sceneStatus: status, goodsExposureScene: marked });
      control.trackThinkGoods('shop', goods);
    };
    show(SCENE_STATUS.ROOM_LIST);
    show(SCENE_STATUS.PLAY_GAME, -1, { shopid: 8, name: '金币' });
    control.trackPayThinkGoods('order', true);
    show(SCENE_STATUS.GAME_BACK_HALL, 0);
    show(SCENE_STATUS.ROOM_LIST, 6);
    show(SCENE_STATUS.QIUCK_GAME);
    expect(control.goodsExposureScene).toBe(-1);
    const shown = (exposure_scene: string) => ({ exposure_scene, ui_name: 'shop', exposure_times: 1 });
    expect(tracked).toEqual([
      ['client_goods_exposure', shown('房间界面弹出')],
      [
        'client_goods_clicks',
        { exposure_scene: '房间界面弹出', ui_name: 'shop', name: '金币', goods_id: 8, exposure_clicks: 1 },
      ],
      [
        'client_pay_scene',
        { pay_scene: '房间界面弹出', goods_id: 8, plover_order_id: 'order', pay_type: '人民币' },
      ],
      ['client_goods_exposure', shown('游戏内返回大厅弹出')],
      ['client_goods_exposure', shown('快速开始')],
      ['client_goods_exposure', shown('位置场景')],
    ]);
  });

  it('hears how a login went, once a button has begun one', () => {
    started(Platform.IOS_MOBILE, BaoTiLeiXingID.DVSK);
    tracked = [];
    control.trackLoginData(3);
    control.trackLoginData(1, LOGIN_ENUM.LOGIN_WX);
    control.trackLoginData(3);
    expect(tracked).toEqual([
      ['client_login', { login_flow: '8:微信登录按钮点击' }],
      ['client_login', { login_flow: '10:微信登录授权失败' }],
    ]);
  });
});

it('measures times', () => {
  expect(control.timeCostOnce(1)).toBe(0);
  control.timeStart(1);
  vi.advanceTimersByTime(300);
  expect([control.timeCost(1), control.timeCostOnce(1), control.timeCostOnce(1)]).toEqual([300, 300, 0]);
});
