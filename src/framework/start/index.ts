import { localStore, setFrameRate } from '#engine';
import { analyticsController } from '../analytics/analyticsController';
import { bugreportController } from '../analytics/bugreportController';
import { CefUtil } from '../bridges/cefUtil';
import { localData } from '../bridges/localData';
import * as configuration from '../config/index';
import { GameConfig, PLATFORM, Platform } from '../config/index';
import { pcFrame } from '../pcFrame';
import { buildGlobals, memberOf } from './buildParams';
import { countPage } from './pageCount';
import { PlatformUtil } from './platformUtil';
import { ProjectConfig } from './projectConfig';
import { addReplaceAll } from './replaceAll';
import { followSkin } from './skin';

let started = false;

/** The start of the framework. It runs while this module loads, so whatever relies on `pcFrame` imports it first. */
export const Index = {
  ver: 'v1.0.0',
  verDate: '210708',

  init(): void {
    if (started) return;
    started = true;
    console.log('初始化成功 1');
    Index.initSysProto();
    Index.initConfig();
    Index.initData();
  },

  initSysProto(): void {
    addReplaceAll();
  },

  initConfig(): void {
    const { ver, verDate } = Index;
    const des = `PC-H5 Frame Ver: ${ver}  d.${verDate}`;
    console.log(des);
    // Host pages and their scripts find the framework under these names.
    Object.assign(globalThis, { gt: globalThis, lumo: { module: {}, GameConfig: configuration } });
    Object.assign(pcFrame, { ver, verDate, des });
    CefUtil.getVersion(noteShellVersion);
    const build = (buildGlobals.div_build_params ??= {});
    ProjectConfig.mode = memberOf(ProjectConfig.MODE, build.selectBuildType) ?? ProjectConfig.mode;
    pcFrame.buildMode = ProjectConfig.mode;
    pcFrame.md5Obj = buildGlobals.div_md5Obj ?? {};
    pcFrame.wechatData = build.wechatData;
    try {
      const { version, areaid, gameid } = GameConfig;
      Object.assign(pcFrame, { gameVer: version, areaid, gameid });
      console.log('Game Ver:', version);
      pcFrame.Platform = Platform;
      pcFrame.PLATFORM = memberOf(Platform, build.selectPlatform) ?? PLATFORM;
      console.log('Target platform currently built:', nameOf(pcFrame.PLATFORM));
    } catch (error) {
      // A host page's own record may not let these be written.
      console.error("not fond game ver in 'GameConfig'", error);
    }
  },

  initData(): void {
    bugreportController.init();
    if (ProjectConfig.mode === ProjectConfig.MODE.RELEASE) silenceConsole();
    if (pcFrame.PLATFORM === Platform.CEF) settleInShell();
    if (pcFrame.PLATFORM === Platform.WEB || pcFrame.PLATFORM === Platform.WECHAT) countPage();
    analyticsController.initConfig();
    PlatformUtil.init();
  },
};

function noteShellVersion(version: string): void {
  pcFrame.cefVer = version;
  pcFrame.cefDes = `PC-H5 CEF Ver: ${version}`;
  console.log(pcFrame.cefDes);
}

function nameOf(platform: Platform): string {
  return Object.entries(Platform).find(([, value]) => value === platform)![0];
}

/** Errors stay visible. */
function silenceConsole(): void {
  console.log = console.warn = console.info = () => {};
}

/** The shell gives a page 30 frames a second and no storage that lasts, but keeps its data for it. */
function settleInShell(): void {
  setFrameRate(30);
  localData.loadData();
  localStore.getItem = key => localData.getItem(key);
  localStore.setItem = (key, value) => localData.setItem(key, value);
  localStore.removeItem = key => localData.removeItem(key);
  localStore.clear = () => localData.clear();
  localStore.key = () => '';
}

followSkin();
Index.init();
