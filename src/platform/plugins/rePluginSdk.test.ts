import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { PluginHost } from '../../../practice/hosts/pluginHost';
import { RePluginSdk } from './rePluginSdk';

vi.spyOn(console, 'log').mockImplementation(() => {});
const { version, baotileixing, channeltype } = GameConfig;
let heard: string[];

beforeEach(() => {
  vi.useFakeTimers();
  heard = [];
  RePluginSdk.setCallBack((code, message) => heard.push(`${code} ${message}`));
});
afterEach(() => {
  vi.useRealTimers();
  Object.assign(GameConfig, { version, baotileixing, channeltype });
  Reflect.deleteProperty(pcFrame, 'PLATFORM');
  Reflect.deleteProperty(globalThis, 'nativeMessages');
});

function inAndroidApp(appVersion: string): PluginHost {
  pcFrame.PLATFORM = Platform.ANDROID_MOBILE;
  GameConfig.version = appVersion;
  return new PluginHost();
}

it.each([
  ['installPlugin', '53000 '],
  ['installPlugin2', '53003 4|3'],
  ['openPlugin', '53000 '],
] as const)('outside the Android app, %s tells of ten seconds and then of %s', (operation, end) => {
  RePluginSdk[operation]('id', '');
  vi.advanceTimersByTime(9_999);
  expect([heard[0], heard.at(-1)]).toEqual(['53002 1', '53002 99']);
  vi.advanceTimersByTime(60_000);
  expect(heard.slice(99)).toEqual(['53002 100', end]);
});

it('installs a plug-in and starts it', () => {
  const host = inAndroidApp('5.9.18');
  for (const operation of ['isInstallPlugin', 'installPlugin2', 'isInstallPlugin', 'startApk'] as const) {
    RePluginSdk[operation]('id');
    vi.advanceTimersByTime(10_000);
  }
  expect(heard.filter(result => !result.startsWith('53002'))).toEqual([
    '54001 ',
    '53000 ',
    '54000 ',
    '55000 ',
  ]);
  expect(host.messages.slice(1)).toEqual([
    {
      name: 'RePluginSdk_installPlugin',
      text: '{"pluginId":"id","noNetTimeout":"5","weakNetTimeout":"15"}',
    },
    { name: 'RePluginSdk_isInstallPlugin', text: '{"pluginId":"id"}' },
    { name: 'RePluginSdk_startApk', text: '{"pluginId":"id","loginJsonStr":""}' },
  ]);
});

it.each([
  ['5.9.18', 2, 0],
  ['5.9.19', 2, 4],
  ['5.9.19', 3, 0],
  ['9.0.0', 9, 0],
])('app %s of edition %i takes %i of the new messages', (appVersion, edition, count) => {
  const host = inAndroidApp(appVersion);
  GameConfig.baotileixing = edition;
  RePluginSdk.openPlugin('id', '{}');
  RePluginSdk.allowStartPlugin('id', '{}', '1');
  RePluginSdk.allowUserPrivacy();
  RePluginSdk.postToTollerquinaExposure();
  const expected = [
    ['RePluginSdk_openPlugin', '{"pluginId":"id","loginJsonStr":"{}"}'],
    ['RePluginSdk_allowStartPlugin', '{"pluginId":"id","loginJsonStr":"{}","isallow":"1","isAllow":"1"}'],
    ['RePluginSdk_allowUserPrivacy', ''],
    [
      'RePluginSdk_postToTollerquina',
      JSON.stringify({
        jsonStr:
          '{"pg":"P1175","blk":"BHO999","bl":"宿主埋点","label":"曝光","Act":"push","eventId":"1001","source":1}',
      }),
    ],
  ];
  expect(host.messages.map(({ name, text }) => [name, text])).toEqual(expected.slice(0, count));
});
