import { beforeEach, expect, it, vi } from 'vitest';
import { pass } from '#engine/testing';
import { UpdateCode } from '#engine/update/assetManager';
import { type CheckCallback, CheckCode, type UpdateCallback } from '#platform/update/checkCode';
import { UpdateManager } from '#platform/update/index';
import { loginView, openLogin, panel, tap, texts, useLoginScene } from './login.fixture';

let starts: number;
let status: CheckCallback;
let progress: (code: number, part?: number) => void;

useLoginScene();
beforeEach(async () => {
  starts = 0;
  vi.spyOn(UpdateManager.getInstance(), 'start').mockImplementation((_id, _options, check, update) => {
    starts++;
    status = check!;
    progress = (code, part = 0) => (update as UpdateCallback)(code, '', { code: 5 }, part, 0, false);
  });
  await openLogin();
});

const offline = '当前网络不可用，请检查是否连接了可用的WIFI或移动网络';
const failed = '更新失败，请检查是否连接了可用的WIFI或移动网络';

it.each([
  [CheckCode.noHaveRemoteManifestFile, offline, '重新连接'],
  [CheckCode.fail, failed, '重新更新'],
  [CheckCode.notFoundProject, failed, '重新更新'],
  [CheckCode.downloadFail, failed, '重新更新'],
])('offers another try when the update ends with %i', async (code, text, button) => {
  status(code);
  await pass(100);
  expect(texts()).toContain(text);
  await tap(button);
  expect([starts, texts().includes(text)]).toEqual([2, false]);
  status(CheckCode.success);
  await pass(1000);
  expect(panel()).toBeDefined();
});

it('offers another try also to whoever has declined the first', async () => {
  status(CheckCode.fail);
  await pass(100);
  await tap('取消');
  await pass(100);
  await tap('重新更新');
  expect(starts).toBe(2);
});

it('shows the versions and how far it is, also when an event knows nothing of that', () => {
  status(CheckCode.needUpdate, '', '1.0', '1.1');
  for (const part of [0.4, 0]) {
    progress(UpdateCode.progress, part);
    expect(texts()).toEqual(
      expect.arrayContaining(['当前版本:1.0>>>>> 新版本:1.1', '建议在WIFI网络下，正在更新...40%']),
    );
    expect(loginView().getProgress()).toBeCloseTo(0.4);
  }
  progress(UpdateCode.finished);
  expect(texts()).toEqual(expect.arrayContaining(['当前版本:1.0>>>>> 新版本:1.1', '更新完成']));
});
