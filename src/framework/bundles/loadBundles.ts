import { type Bundle, getBundle, host, loadBundle as openBundle } from '#engine';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { Net } from '../http/net';
import { pcFrame } from '../pcFrame';
import { pfbm } from '../ui/pfbm';
import { failBundleNames } from './loading';

/** A part of 1, or the record of a host that counts in percent. */
type Report = number | { progress: number };
type Progress = (
  report: Report,
  total: number,
  index?: number,
  count?: number,
  stage?: number,
  stages?: number,
) => void;
type Result = Bundle | undefined;
type Done = (error: Error | null, bundle: Result, index: number, count: number) => void;
/** `error` is 1 for a bundle whose files are missing. */
type EachDone = (
  error: Error | null | 1,
  bundle: Result,
  name: string,
  index: number,
  count?: number,
) => void;
type Results = Record<string, Result>;
/** (results by name, index, count) after a list, and what `Done` gets after a single bundle. */
type AllDone = (result: unknown, ...rest: unknown[]) => void;

/** Asks the web server for a bundle's file list; elsewhere the files are part of the app. */
export function checkBundle(name: string, cb: (error?: unknown, data?: unknown) => void): void {
  const packaged: number[] = [Platform.IOS_MOBILE, Platform.ANDROID_MOBILE, Platform.WECHAT];
  if (packaged.includes(pcFrame.PLATFORM) || (host.isNative && host.os === 'windows')) {
    cb();
    return;
  }
  console.log('检查分包是否存在');
  const version = pcFrame.md5Obj?.[name]?.version;
  const file = version ? `config.${version}.json` : 'config.json';
  Net.ajax.get(`assets/${name}/${file}`, null, cb, { unUseWV: true });
}

interface ListLoad {
  (names: string | string[], eachDone?: EachDone | null, allDone?: AllDone): void;
  (
    names: string | string[],
    progress: Progress | null | undefined,
    eachDone: EachDone | null | undefined,
    allDone: AllDone | null | undefined,
  ): void;
}

/** Loads bundles one after another. */
export const loadBundles: ListLoad = (names: string | string[], ...callbacks: unknown[]) => {
  const [progress, eachDone, allDone] = (callbacks.length > 2 ? callbacks : [null, ...callbacks]) as [
    Progress?,
    EachDone?,
    AllDone?,
  ];
  console.log(`loadBundles ${names}`);
  if (Array.isArray(names)) {
    _loadBundles([...names], names.length, {}, progress, eachDone, allDone);
    return;
  }
  const report: Progress = (part, total) => progress?.(part, total, 1, 1, 1, 1);
  _loadBundle(names, 1, 1, report, (error, bundle) => {
    eachDone?.(error, bundle, names, 1);
    allDone?.(error, bundle, 1, 1);
  });
};

/** A bundle that is missing or fails does not stop the list. */
export function _loadBundles(
  list: string[],
  count: number,
  results: Results,
  progress?: Progress,
  eachDone?: EachDone,
  allDone?: AllDone,
): void {
  const name = list.shift();
  const index = count - list.length;
  if (name === undefined) {
    allDone?.(results, count, count);
    return;
  }
  const end = (error: Error | null | 1, bundle: Result) => {
    eachDone?.(error, bundle, name, index, count);
    _loadBundles(list, count, results, progress, eachDone, allDone);
  };
  checkBundle(name, missing => {
    if (missing) {
      if (!failBundleNames.includes(name)) failBundleNames.push(name);
      end(1, undefined);
      return;
    }
    _loadBundle(name, index, count, progress, (error, bundle) => {
      results[name] = bundle;
      end(error, bundle);
    });
  });
}

const STAGES = 4;

export function _loadBundle(
  name: string,
  index: number,
  count: number,
  progress?: Progress,
  done?: Done,
): void {
  open(name, [1, 3], index, count, progress, (error, bundle) => {
    if (bundle && failBundleNames.includes(name)) failBundleNames.splice(failBundleNames.indexOf(name), 1);
    if (!pfbm.isLaunchGame) {
      pfbm.isLaunchGame = true;
      pfbm.findPrefabName();
    } else if (bundle) pfbm.findPrefabName(name);
    const companion = companionOf(name);
    if (error || !companion) done?.(error, bundle, index, count);
    else _loadBundleSp(companion, index, count, progress, done);
  });
}

/** The sub-package that the mini-game host keeps beside a bundle. Its result stands for both. */
export function _loadBundleSp(
  name: string,
  index: number,
  count: number,
  progress?: Progress,
  done?: Done,
): void {
  open(name, [3, STAGES], index, count, progress, (error, bundle) => done?.(error, bundle, index, count));
}

/** The name of a bundle's sub-package, on the host that has them. */
export function companionOf(name: string): string | null {
  const { PLATFORM, wechatData } = pcFrame;
  if (PLATFORM !== Platform.WECHAT || !wechatData) return null;
  const companion = name + wechatData.suffix;
  return wechatData.spSubpackages.includes(companion) ? companion : null;
}

/** A host that reports in percent starts at 0 again for every stage of a bundle. */
function open(
  name: string,
  [first, last]: [number, number],
  index: number,
  count: number,
  progress: Progress | undefined,
  done: (error: Error | null, bundle: Result) => void,
): void {
  let stage = first;
  const report = (part: Report, total: number) => {
    progress?.(part, total, index, count, stage, STAGES);
    if (typeof part === 'object' && part.progress === 100 && stage < last) stage++;
  };
  openBundle(name, report as (part: number, total: number) => void, done);
}

interface SingleLoad {
  (name: string, done?: AllDone): void;
  (name: string, progress: Progress | null | undefined, done: AllDone | undefined, noSkin?: boolean): void;
}

/** Loads one bundle together with its skin variant. */
export const loadBundle: SingleLoad = (name: string, ...form: unknown[]) => {
  const [progress, done, noSkin] = (form.length > 1 ? form : [null, ...form]) as [
    Progress?,
    AllDone?,
    boolean?,
  ];
  const skin = noSkin ? '' : GameConfig.skinName;
  if (skin && name !== 'resources' && !name.endsWith(skin)) {
    loadBundles([name, name + skin], progress, undefined, done);
  } else if (skin || name !== 'resources') {
    _loadBundle(name === 'resources' ? name + skin : name, 1, 1, progress, done);
  } else {
    progress?.(1, 1);
    done?.(null, getBundle(name), 1, 1);
  }
};

export function loadResources(done?: AllDone): void;
export function loadResources(progress: Progress | null | undefined, done: AllDone | undefined): void;
export function loadResources(...form: unknown[]): void {
  loadBundle('resources', ...(form as []));
}
